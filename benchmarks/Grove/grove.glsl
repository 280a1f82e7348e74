// The grove's own light: colours are lit as they stand, fog grows with the depth.
void light(vec3 color, float open, vec3 world, vec3 normal, float glow, vec4 flash, out vec3 lit, out vec3 shaded)
{
    float fog = clamp(((uView * vec4(world, 1.0)).w - 40.0) / 60.0, 0.0, 1.0);
    vec3 sky = vec3(176.0, 206.0, 226.0) / 255.0;
    lit = mix(color * (0.45 + 0.65 * max(dot(normal, uSunFrom.xyz), 0.0)), sky, fog);
    shaded = mix(color * 0.45, sky, fog);
}

// Nothing in the grove is of metal, but the shader of solids asks for it.
vec3 polish(vec3 metal, vec3 own, vec3 world, vec3 normal)
{
    return metal;
}
