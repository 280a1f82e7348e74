// How much of its way up a place has come while land runs out of the sea; a little more than 1 on the crest.
// wave: where it began, how far it has come, and how wide it is.
float risen(vec2 place, vec4 wave)
{
    float far = distance(place, wave.xy);
    float loose = smoothstep(1.8, 4.5, far);
    far += loose * (0.45 * sin(1.1 * place.x + 0.7 * place.y) + 0.25 * sin(2.3 * place.x - 1.9 * place.y));
    float share = (wave.z - far) / wave.w;
    return smoothstep(0.0, 1.0, share) + 0.08 * loose * smoothstep(0.4, 1.0, share) * (1.0 - smoothstep(1.0, 2.2, share));
}
