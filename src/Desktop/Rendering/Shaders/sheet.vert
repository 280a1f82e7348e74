layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec2 aTexture;
layout(location = 2) in vec4 aShape;     // of a rounded box: half size, corner radius, softness; all 0 for textured corners
layout(location = 3) in vec4 aColor;

uniform mat4 uPlace;

out vec2 vTexture;
out vec4 vColor;
#if PAINT == 6
out vec4 vShape;
#else
flat out vec4 vShape;
#endif

void main()
{
    vTexture = aTexture;
    vColor = aColor;
    vShape = aShape;
    gl_Position = uPlace * vec4(aPosition, 1.0);
}
