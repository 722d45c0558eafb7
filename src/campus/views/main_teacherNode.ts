/** The head teacher in use, on the teacher's home screen; a tap opens the list of teachers. */
import { area } from '../../art/scene.ts'
import { ribbon, setLabel } from '../../art/ui/index.ts'
import { Cfg, MyConstans, TeacherData } from '../../data/index.ts'
import { statsCtl } from '../../framework/index.ts'
import { playCharacter } from '../../popups/characters.ts'
import { openTeachers } from '../../popups/openers.ts'
import { view } from '../../shell/view.ts'

export default view(
  'main_teacherNode',
  {
    teacherNode: area(0, -10, 230, 460),
    touch: area(0, -10, 260, 460),
    lbName: ribbon('普通班主任', 0, -262, { width: 400, size: 38 }),
  },
  (v, n) => {
    function initData() {
      const { id, lv } = TeacherData.GetInstance().getCurTeacherInfo()
      const row = Cfg.Teacher.get(id)
      if (row) setLabel(n.lbName, `lv.${lv} 班主任:${row.name}`)
      playCharacter('teacher', id, n.teacherNode)
    }
    v.onShow(initData)
    v.listen(MyConstans.msg.changeUseTeacher, initData)
    v.click(n.touch, () => {
      statsCtl.sendMsg('btn016')
      openTeachers(v)
    })
  },
)
