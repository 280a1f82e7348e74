#include wave.glsl

in vec2 vTexture;
out vec4 oColor;

uniform sampler2D uBefore;
uniform sampler2D uAfter;
uniform float uShare;
uniform vec4 uRun;                       // the wave of the land that rises
uniform vec4 uMap;                       // x: 1 / size of the map; zw: its shift

void main()
{
    // The waterline runs with the land, and brings its foam along.
    float share = uRun.w > 0.0 ? min(risen((vTexture - uMap.zw) / uMap.x, uRun), 1.0) : uShare;
    oColor = mix(texture(uBefore, vTexture), texture(uAfter, vTexture), share);
}
