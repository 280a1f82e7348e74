#include scene.glsl
#include place.glsl

uniform vec4 uPart;                      // turns places on the ground into the drawn part of the map: scale and offset

void main()
{
    vec3 position = aPosition, normal = vec3(0.0);
#if JOINTS
    bend(position, normal);
#endif
    vec3 world = place(position);
    vec2 ground = world.xz - world.y * uShadowSlant.xy;
    gl_Position = vec4(ground * uPart.xy + uPart.zw, (uShadowSlant.z - world.y) * uShadowSlant.w * 2.0 - 1.0, 1.0);
}
