// How the light of a level meets a corner of a solid. The result is what it looks like in full sun and in full shadow; the
// pixels in between only choose.
vec3 lamps(vec3 world, vec3 normal)
{
    vec3 light = vec3(0.0);
#if LAMPS
    for (int i = 0; i < 4; i++)
    {
        vec3 towards = uLampPlace[i].xyz - world;
        float distance = length(towards);
        float near = clamp(1.0 - distance * uLampPlace[i].w, 0.0, 1.0);
        light += uLampColor[i].rgb * near * near * (0.6 + 0.4 * dot(normal, towards / max(distance, 0.01)));
    }
#endif
    return light;
}

// Metal mirrors the sky: faces are deep and rich or nearly white by the way they look, and a gleam runs over them now and then.
vec3 polish(vec3 metal, vec3 own, vec3 world, vec3 normal)
{
    float facing = dot(normal, normalize(uSunFrom.xyz + normalize(uEye.xyz - world)));
    float bright = 0.62 * facing + 0.16 * sin(dot(normal, vec3(9.0, 5.0, 7.0))) + 0.4 * own.g;
    float gleam = smoothstep(0.8, 1.0, sin(0.7 * (world.x + world.y) - 2.6 * uEye.w));
    vec3 color = mix(metal * metal * metal * 0.92, metal, smoothstep(0.3, 0.8, bright));
    return mix(color, vec3(1.0, 1.0, 0.86), 0.55 * smoothstep(0.85, 1.1, bright) + 0.45 * gleam);
}

// Lights a corner: lit is its colour in the sun, shaded that in the shadow. Where the corner glows or flashes, the light counts less.
void light(vec3 color, float open, vec3 world, vec3 normal, float glow, vec4 flash, out vec3 lit, out vec3 shaded)
{
    vec3 albedo = color * color;
    vec3 ambient = mix(uBounce.rgb, uSky.rgb, normal.y * 0.5 + 0.5) + lamps(world, normal);
    // Occluded places take the surface's own colour, not grey.
    vec3 creases = mix(albedo * 0.55 + 0.05, vec3(1.0), open);
    float rim = 1.0 - max(dot(normal, normalize(uEye.xyz - world)), 0.0);
    vec3 sheen = uSky.rgb * (rim * rim * rim * (0.5 + 0.5 * normal.y) * 0.35 * open);
    vec3 dark = albedo * ambient * creases * open + sheen;
    vec3 bright = dark + albedo * uSun.rgb * (max(dot(normal, uSunFrom.xyz), 0.0) * mix(0.82, 1.0, open));

    dark = mix(mix(dark, albedo * 1.25, glow), flash.rgb * flash.rgb, flash.a);
    bright = mix(mix(bright, albedo * 1.25, glow), flash.rgb * flash.rgb, flash.a);
    lit = sqrt(tone(haze(bright, world)));
    shaded = sqrt(tone(haze(dark, world)));
}
