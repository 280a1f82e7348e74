in vec2 vTexture;
out vec4 oColor;

uniform sampler2D uBefore;
uniform sampler2D uAfter;
uniform float uShare;

void main()
{
    oColor = mix(texture(uBefore, vTexture), texture(uAfter, vTexture), uShare);
}
