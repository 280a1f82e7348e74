// Puts a corner of a mesh into the world.
layout(location = 0) in vec3 aPosition;
layout(location = 3) in uvec4 aExtra;    // joint, sway, glow, and in a bundle how far the thing's sway is ahead
layout(location = 4) in vec4 aRow0;      // the place of this copy: rows of a 3x4 matrix
layout(location = 5) in vec4 aRow1;
layout(location = 6) in vec4 aRow2;
layout(location = 9) in vec4 aSurface;   // x: glow, y: width of the outline, z: 1 for metal, w: 0 for land that rises, 0.3 without a crest
layout(location = 10) in float aOwn;     // where the joints of this copy begin; without joints, how far its sway is ahead

#include wave.glsl

#if JOINTS
uniform samplerBuffer uJoints;           // three rows a joint

void bend(inout vec3 position, inout vec3 normal)
{
    int joint = int(aOwn) + int(aExtra.x) * 3;
    vec4 a = texelFetch(uJoints, joint), b = texelFetch(uJoints, joint + 1), c = texelFetch(uJoints, joint + 2);
    vec4 p = vec4(position, 1.0);
    position = vec3(dot(a, p), dot(b, p), dot(c, p));
    normal = vec3(dot(a.xyz, normal), dot(b.xyz, normal), dot(c.xyz, normal));
}
#endif

#if OWN
uniform vec4 uGrass;                     // of grass: where its tips lean, and how high it has grown
uniform vec4 uWalkers[64];               // places of the figures that bend the grass
uniform int uWalkerCount;
#endif

vec3 place(vec3 position)
{
#if OWN
    position.xz += uGrass.xz * position.y * (float(aExtra.y) / 255.0);
    position.y *= uGrass.w;
#endif
    vec4 p = vec4(position, 1.0);
    vec3 world = vec3(dot(aRow0, p), dot(aRow1, p), dot(aRow2, p));
    if (aSurface.w < 0.5)
        world.y += 3.0 * min(risen(world.xz, uWave), aSurface.w > 0.1 ? 1.0 : 2.0);
#if SWAY
    // In the wind the whole treetop leans, and its tips tremble.
    float sway = float(aExtra.y) / 255.0;
    float time = uEye.w;
    // Things sway one after the other, not in step. In a bundle each corner holds how far its thing is ahead, as a share of one swing.
    float own = aOwn + float(aExtra.w) * (6.2831853 / 256.0);
    world.x += sway * (0.09 * sin(time * 1.3 + own) + 0.03 * sin(time * 4.1 + world.y * 3.0 + own));
    world.z += sway * 0.05 * sin(time * 1.7 + own);
#endif
#if OWN
    for (int i = 0; i < uWalkerCount; i++)
    {
        vec2 away = world.xz - uWalkers[i].xz;
        float near = max(0.0, 1.0 - length(away) / 0.9) * float(aExtra.y) / 255.0;
        world.xz += away * near * 0.8;
        world.y -= near * 0.3 * max(0.0, world.y - uWalkers[i].y + 1.0);
    }
#endif
    return world;
}
