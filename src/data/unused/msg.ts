/** Names of events that nothing sends or hears yet. They move to `msg` with the first feature that does. */
export const unusedMsg = {
  gameShowError: 'orvex_gameShowError',
  updateKeyCount: 'orvex_updateKeyCount',
  updateStarCount: 'orvex_updateStarCount',
  updateKnowledgeCount: 'orvex_updateKnowledgeCount',
  nextClassroomGuide: 'orvex_nextClassroomGuide',
  showTalentStudentGuide: 'orvex_showTalentStudentGuide',
  talentStudentViewInGuideShow: 'orvex_talentStudentViewInGuideShow',
  showStudentAppearEffect: 'orvex_showStudentAppearEffect',
  showClassroomPropAdView: 'orvex_showClassroomPropAdView',
  updateTalentStudent: 'orvex_updateTalentStudent',
  levelListShowHand: 'orvex_showHand',
  levelListHideHand: 'orvex_hideHand',
  closeGameBeforeClassView: 'teacher_closeGameBeforeClassView',
  challengeSpecial: 'teacher_challengeSpecial',
  showClassroomResultNode: 'teacher_showClassroomResultNode',
} as const
