namespace Tidemark.Engine.Tests.Audio;

public sealed class AudioMixerTests : IDisposable
{
    private readonly Concert _concert = new();
    private World World => _concert.World;
    private AudioMixer Mixer => _concert.Groups;

    public void Dispose() => _concert.Dispose();

    [Fact]
    public void LevelsCountInDecibelsAndForAllGroupsBelow()
    {
        var voice = _concert.Hold("Knock", "Master/BGM/Music1");
        Assert.True(Mixer.SetFloat("MasterVolume", -20));
        Assert.True(Mixer.SetFloat("BgmVolume", -20));
        World.Tick();
        Assert.Equal(0.01f, voice.Volume, 4);

        Mixer.SetFloat("BgmVolume", Decibels.Silence);
        World.Tick();
        Assert.Equal(0, voice.Volume);
        Assert.True(Mixer.GetFloat("BgmVolume", out var level));
        Assert.Equal(Decibels.Silence, level);
        Assert.False(Mixer.SetFloat("Volume", 0));
        Assert.False(Mixer.GetFloat("Volume", out _));
    }

    [Fact]
    public void BlendingMusicKeepsItsStrength()
    {
        var (first, second) = (_concert.Hold("Knock", "Master/BGM/Music1"), _concert.Hold("Knock", "Master/BGM/Music2"));
        Mixer.Blend(Mixer.FindSnapshot("Music2")!, 1);
        for (var i = 0; i < 10; i++)
        {
            World.Run(0.1f);
            Assert.Equal(1, first.Volume * first.Volume + second.Volume * second.Volume, 3);
        }
        Assert.Equal(1, second.Volume, 3);
        Assert.Equal(500, first.Below, 0);
        Assert.Equal(Decibels.Open, second.Below);
    }

    [Fact]
    public void AGroupStepsBackWhileAnotherSounds()
    {
        var music = _concert.Hold("Knock", "Master/BGM/Music1");
        (_concert.Source.Output, _concert.Source.Clip) = (Mixer.Find("Master/SFX/Loud"), _concert.Clip("Knock"));
        _concert.Source.Play();
        World.Run(0.3f);
        Assert.Equal(0.1f, music.Volume, 3);
        World.Run(1.5f);
        Assert.Equal(1, music.Volume, 3);
    }

    [Fact]
    public void NothingStepsBackForWhatIsSwitchedOff()
    {
        var music = _concert.Hold("Knock", "Master/BGM/Music1");
        Mixer.SetFloat("SfxVolume", -80);
        World.Tick();
        _concert.Hold("Knock", "Master/SFX/Loud");
        World.Run(0.3f);
        Assert.Equal(1, music.Volume, 3);
    }

    [Fact]
    public void WorldsDoNotShareTheLevelsOfOneMixer()
    {
        var mixer = Mixer;
        mixer.SetFloat("MasterVolume", -30);
        using var other = new World(World.Content);
        Assert.True(mixer.GetFloat("MasterVolume", out var level));
        Assert.Equal(0, level);
    }

    [Theory]
    [InlineData("AudioMixer.mixer.yaml", "groups: { Master/SFX: }", "needs the group 'Master'")]
    [InlineData("AudioMixer.mixer.yaml", "groups: { Master: { ducks: Mastre } }", "Did you mean 'Master'?")]
    [InlineData("Drum.sound.yaml", "voices: []", "at least one voice")]
    [InlineData("Drum.music.yaml", "parts: { sound: Knock, notes: C4 H4 }", "is not a NoteLine")]
    [InlineData("Bell.prefab.yaml", "AudioSource: Knok", "There is no clip 'Knok'. Did you mean 'Knock'?")]
    [InlineData("Bell.prefab.yaml", "AudioSource: { output: Master/SFY }", "There is no MixerGroup 'Master/SFY'. Did you mean 'Master/SFX'?")]
    public void MistakesAreNamed(string path, string text, string message)
    {
        var content = new ContentLibrary();
        content.AddText("Knock.sound.yaml", "voices: { pitch: 200 }");
        if (!path.StartsWith("AudioMixer", StringComparison.Ordinal))
            content.AddText("AudioMixer.mixer.yaml", "groups: { Master:, Master/SFX: }");
        content.AddText(path, text);
        Assert.Contains(message, Assert.Single(content.Check()).Message);
    }
}
