/** Water filter: small waves bend what lies below, with some light on them. Loaded only with the scenes that need it. */
import { type Container, defaultFilterVert, Filter, GlProgram, UniformGroup } from 'pixi.js'
import type { Ripple } from '../look.ts'
import { screen } from './drawing.ts'

const fragment = `
in vec2 vTextureCoord;
out vec4 finalColor;

uniform sampler2D uTexture;
uniform highp vec4 uInputSize;
uniform vec4 uInputClamp;
uniform vec2 resolution;
uniform float amp;
uniform float gametime;
uniform float ratio;

void main() {
  vec2 at = vTextureCoord * uInputSize.xy / ratio / resolution * 120.0;
  float turn = gametime * 0.8;
  vec2 wave = vec2(sin(at.y + turn) + 0.5 * sin(at.x * 0.7 - turn), cos(at.x * 0.8 + turn));
  vec2 seen = clamp(vTextureCoord + wave * amp * ratio * uInputSize.zw, uInputClamp.xy, uInputClamp.zw);
  float crest = smoothstep(0.93, 1.0, sin(at.y * 0.5 + 0.9 * sin(at.x * 0.45 + turn) - turn * 0.5));
  float glint = crest * smoothstep(0.1, 0.8, sin(at.x * 0.33 + at.y * 0.2 - turn * 0.6));
  vec4 colour = texture(uTexture, seen);
  finalColor = colour + vec4(glint * 0.3 * colour.a);
}
`

export class WaterFilter {
  private waves = new UniformGroup({
    resolution: { value: new Float32Array(2), type: 'vec2<f32>' },
    amp: { value: 0, type: 'f32' },
    gametime: { value: 0, type: 'f32' },
    ratio: { value: 1, type: 'f32' },
  })
  private filter = new Filter({
    glProgram: GlProgram.from({ vertex: defaultFilterVert, fragment, name: 'water' }),
    resources: { waves: this.waves },
    resolution: 'inherit',
    antialias: 'inherit',
  })

  constructor(private container: Container) {}

  /** Filters only the area of the mask through which the water is seen: the rest need not be drawn. */
  cover(hole: Container, ripple?: Ripple) {
    if (!ripple) return this.remove()
    const { container, waves, filter } = this
    waves.uniforms.resolution.fill(ripple.size)
    Object.assign(waves.uniforms, { amp: ripple.amp, gametime: ripple.time, ratio: screen.pixelRatio })
    waves.update()
    container.filterArea = hole.getLocalBounds().rectangle.clone()
    if (!container.filters) container.filters = filter
  }

  remove() {
    this.container.filters = null
  }
}
