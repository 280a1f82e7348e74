#include paint.glsl

in vec2 vTexture;
in vec4 vColor;
#if PAINT == 6
in vec4 vShape;                          // for masked images: holds the second texture coordinate
#else
flat in vec4 vShape;
#endif
out vec4 oColor;

uniform sampler2D uTexture;

void main()
{
    oColor = vColor;
    // The size of a pixel in units of the box. It is computed before the branches, as it would be wrong where neighbouring pixels take different ones.
    vec2 unit = fwidth(vTexture);
#if PAINT == 4
    // The pattern repeats itself. Where it begins anew the coordinates leap, and the card would take a tiny copy of the texture, so the
    // full size is asked for.
    oColor *= paint(textureLod(uTexture, fract(vTexture), 0.0), vTexture, vec2(0.0));
#elif PAINT == 6
    oColor *= paint(texture(uTexture, vTexture), vTexture, vShape.xy);
#else
    if (vShape.x > 0.0)
    {
        vec2 corner = abs(vTexture) - vShape.xy + vShape.z;
        float outside = length(max(corner, 0.0)) + min(max(corner.x, corner.y), 0.0) - vShape.z;
        float edge = max(vShape.w, max(0.5 * max(unit.x, unit.y), 0.00001));
        oColor *= paint(vec4(1.0, 1.0, 1.0, 1.0 - smoothstep(-edge, edge, outside)), vTexture / vShape.xy * 0.5 + 0.5, vec2(0.0));
    }
    else
    {
        oColor *= paint(texture(uTexture, vTexture), vTexture, vec2(0.0));
    }
#endif
}
