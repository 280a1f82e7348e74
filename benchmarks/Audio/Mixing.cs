namespace Tidemark.Benchmarks;

/// <summary>A tune and the ambience of its place. The device asks for them on a thread of its own, but from the same cores.</summary>
public sealed class Mixing : Benchmark
{
    private const int BlocksOfASecond = 100;
    private const int TuneLength = 100 * VoiceMixer.Rate;

    public override void Run(Table table)
    {
        var content = new ContentLibrary();
        content.AddText("Tune.sound.yaml", "voices: { volume: [0 0.5, 0.1 0] }");
        using var world = new World(content);
        var mixer = new VoiceMixer();
        foreach (var name in (string[])["Tune", "Air"])
        {
            var source = world.CreateObject(name).AddComponent<AudioSource>();
            (source.Clip, source.Loops) = (content.Find<AudioClip>("Tune"), true);
            source.Play();
            var voice = world.Audio.Voices[^1];
            voice.Recording = new MemoryRecording(new short[TuneLength]);
            mixer.Add(voice);
        }
        var block = new float[VoiceMixer.Rate / BlocksOfASecond];
        table.Measure("mix a second of two voices", () =>
        {
            for (var i = 0; i < BlocksOfASecond; i++)
                mixer.Mix(block);
        }, times: 300);
    }
}
