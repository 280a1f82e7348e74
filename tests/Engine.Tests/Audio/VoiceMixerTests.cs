namespace Tidemark.Engine.Tests.Audio;

public sealed class VoiceMixerTests : IDisposable
{
    private readonly Concert _concert = new();
    private readonly VoiceMixer _mixer = new();
    private readonly float[] _block = new float[480];

    public void Dispose() => _concert.Dispose();

    [Fact]
    public void AVoiceWaitsForItsClipAndThenPlaysToItsEnd()
    {
        var voice = Play("Tick");
        Assert.Equal(0, Loudest());
        voice.Recording = Level(1_000);
        Assert.Equal(0.5f, Loudest());
        Assert.Equal(0.5f, Loudest());
        Assert.Equal(0.5f, Loudest());
        Assert.Equal(0, Loudest());
    }

    [Fact]
    public void AStoppedVoiceFadesInsteadOfClicking()
    {
        var voice = Play("Walk", loops: true);
        voice.Recording = Level(100);
        for (var i = 0; i < 5; i++)
            Assert.Equal(0.5f, Loudest());
        _concert.Source.Stop();
        Assert.Equal(0.5f, Loudest());
        Assert.True(_block[^1] < 0.01f);
        Assert.Equal(0, Loudest());
    }

    [Fact]
    public void APauseHoldsTheMusicWhereItIs()
    {
        var voice = Play("Walk");
        voice.Recording = Level(1_440);
        Loudest();
        _mixer.IsPaused = true;
        Loudest();
        for (var i = 0; i < 10; i++)
            Assert.Equal(0, Loudest());
        _mixer.IsPaused = false;
        Assert.True(Loudest() > 0.4f);
        Assert.Equal(0, Loudest());
    }

    private Voice Play(string clip, bool loops = false)
    {
        (_concert.Source.Clip, _concert.Source.Loops) = (_concert.Clip(clip), loops);
        _concert.Source.Play();
        var voice = _concert.World.Audio.Voices[^1];
        _mixer.Add(voice);
        return voice;
    }

    private static MemoryRecording Level(int length)
    {
        var samples = new short[length];
        Array.Fill(samples, (short)(short.MaxValue / 2));
        return new MemoryRecording(samples);
    }

    private float Loudest()
    {
        _mixer.Mix(_block);
        return MathF.Round(_block.Max(), 3);
    }
}
