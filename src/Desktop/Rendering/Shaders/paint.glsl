// The ways in which a flat picture takes its colours from a material. PAINT is the number of one of them.
uniform vec4 uColorA;
uniform vec4 uColorB;
uniform vec4 uColorC;
uniform vec4 uNumbers;
uniform sampler2D uSecond;

#if PAINT == 10 // Clouds
// Soft random hills, one in each square.
float hills(vec2 at)
{
    vec2 cell = floor(at), part = at - cell;
    part *= part * (3.0 - 2.0 * part);
    vec4 corners = fract(sin(vec4(dot(cell, vec2(12.99, 78.23)), dot(cell + vec2(1.0, 0.0), vec2(12.99, 78.23)),
        dot(cell + vec2(0.0, 1.0), vec2(12.99, 78.23)), dot(cell + 1.0, vec2(12.99, 78.23)))) * 43758.5);
    return mix(mix(corners.x, corners.y, part.x), mix(corners.z, corners.w, part.x), part.y);
}
#endif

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
    // While the pattern appears, its drawn parts come first and the gaps between them follow.
    float shown = clamp(uNumbers.x * 1.6 - 0.6 * (1.0 - picture.a), 0.0, 1.0);
    return vec4(mix(uColorB.rgb, uColorA.rgb, picture.a * uColorA.a), shown * uColorB.a);
#elif PAINT == 5 // Closing
    float near = 1.0 - length(place * 2.0 - 1.0) / 1.42;
    return vec4(picture.rgb, picture.a * smoothstep(near - 0.12, near + 0.12, uNumbers.x * 1.24 - 0.12));
#elif PAINT == 6 // Masked
    return vec4(picture.rgb, picture.a * texture(uSecond, second).a);
#elif PAINT == 10 // Clouds
    vec2 at = place * 13.0 + uNumbers.x * vec2(0.045, 0.03);
    float cloud = 0.65 * hills(at) + 0.35 * hills(at * 2.7 - uNumbers.x * 0.05);
    vec2 rim = min(place, 1.0 - place);
    float thick = picture.r * smoothstep(0.0, 0.09, min(rim.x, rim.y));
    return vec4(vec3(0.82 + 0.26 * cloud), smoothstep(0.18, 0.75, thick + (cloud - 0.5) * 0.5 * thick));
#else
    return picture;
#endif
}
