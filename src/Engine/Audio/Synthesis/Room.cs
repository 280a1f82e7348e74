namespace Tidemark.Engine;

/// <summary>
/// The answer of a small room: four echoes that feed themselves, smeared by two more. Its music runs in a circle, so the end
/// still sounds in the beginning.
/// </summary>
internal sealed class Room(float amount)
{
    private const float Feedback = 0.8f;
    private const float Dullness = 0.45f;
    private const float Smear = 0.5f;

    private readonly float[][] _echoes = [new float[1_693], new float[1_913], new float[2_239], new float[2_531]];
    private readonly float[] _dull = new float[4];
    private readonly float[][] _smears = [new float[607], new float[241]];

    public void Answer(float[] samples)
    {
        // The last seconds first, to fill the room with what rings on into the beginning.
        var lead = Math.Min(samples.Length, 2 * Synth.Rate);
        for (var i = samples.Length - lead; i < samples.Length; i++)
            Next(samples[i], i);
        for (var i = 0; i < samples.Length; i++)
            samples[i] += Next(samples[i], samples.Length + i) * amount;
    }

    private float Next(float value, int at)
    {
        var sum = 0f;
        for (var i = 0; i < _echoes.Length; i++)
        {
            ref var echo = ref _echoes[i][at % _echoes[i].Length];
            sum += echo;
            _dull[i] = float.Lerp(echo, _dull[i], Dullness);
            echo = value * 0.25f + _dull[i] * Feedback;
        }
        foreach (var smear in _smears)
        {
            ref var before = ref smear[at % smear.Length];
            var answer = before - sum * Smear;
            before = sum + before * Smear;
            sum = answer;
        }
        return sum;
    }
}
