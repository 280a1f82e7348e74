// The ways in which a flat picture takes its colours from a material. PAINT is the number of one of them.
uniform vec4 uColorA;
uniform vec4 uColorB;
uniform vec4 uColorC;
uniform vec4 uNumbers;
uniform sampler2D uSecond;

vec4 paint(vec4 picture, vec2 place, vec2 second)
{
#if PAINT == 1 // Channels
    vec3 color = picture.r * uColorA.rgb + picture.g * uColorB.rgb + picture.b * uColorC.rgb;
    return vec4(color, picture.a);
#elif PAINT == 2 // Overlay
    float bright = dot(picture.rgb, vec3(0.299, 0.587, 0.114));
    return vec4(mix(picture.rgb, mix(uColorA.rgb, uColorB.rgb, bright), uNumbers.x), picture.a);
#elif PAINT == 3 // Fill
    vec3 color = place.y > uNumbers.x ? uColorA.rgb : picture.rgb;
    return vec4(mix(color, uColorB.rgb, uNumbers.y), picture.a);
#elif PAINT == 4 // Pattern
    // The drawn parts come first, then they grow together.
    float shown = clamp(uNumbers.x * 1.6 - 0.6 * (1.0 - picture.a), 0.0, 1.0);
    return vec4(mix(uColorB.rgb, uColorA.rgb, picture.a * uColorA.a), shown * uColorB.a);
#elif PAINT == 5 // Closing
    float near = 1.0 - length(place * 2.0 - 1.0) / 1.42;
    return vec4(picture.rgb, picture.a * smoothstep(near - 0.12, near + 0.12, uNumbers.x * 1.24 - 0.12));
#elif PAINT == 6 // Masked
    return vec4(picture.rgb, picture.a * texture(uSecond, second).a);
#else
    return picture;
#endif
}
