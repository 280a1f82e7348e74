in vec2 vTexture;
in vec4 vColor;
flat in vec4 vShape;
out vec4 oColor;

uniform sampler2D uTexture;

void main()
{
    oColor = vColor;
    // One unit of the box on the screen; asked for here, since neighbours must not take different ways to it.
    vec2 unit = fwidth(vTexture);
    if (vShape.x > 0.0)
    {
        vec2 corner = abs(vTexture) - vShape.xy + vShape.z;
        float outside = length(max(corner, 0.0)) + min(max(corner.x, corner.y), 0.0) - vShape.z;
        float edge = max(vShape.w, 0.5 * max(unit.x, unit.y));
        oColor.a *= smoothstep(edge, -edge, outside);
    }
    else
    {
        oColor *= texture(uTexture, vTexture);
    }
}
