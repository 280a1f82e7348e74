#include scene.glsl

layout(location = 0) in vec2 aPosition;

out vec3 vWorld;

void main()
{
    vWorld = vec3(uEye.x + aPosition.x, uSunFrom.w, uEye.z + aPosition.y);
    gl_Position = uView * vec4(vWorld, 1.0);
}
