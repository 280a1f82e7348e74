using System.Numerics;

namespace Tidemark.Engine.Tests.Audio;

public sealed class AudioSourceTests : IDisposable
{
    private readonly Concert _concert = new();
    private World World => _concert.World;
    private AudioSource Source => _concert.Source;

    public void Dispose() => _concert.Dispose();

    [Fact]
    public void AClipPlaysForItsLengthOnRealTime()
    {
        Source.Clip = _concert.Clip("Knock");
        World.Clock.Pause(this);
        Source.Play();
        World.Run(0.45f);
        Assert.True(Source.IsPlaying);
        World.Run(0.1f);
        Assert.False(Source.IsPlaying);

        (Source.Pitch, Source.Loops) = (2, true);
        Source.Play();
        World.Run(3.9f);
        Source.Loops = false;
        Assert.True(Source.IsPlaying);
        World.Run(0.15f);
        Assert.False(Source.IsPlaying);
    }

    [Fact]
    public void ADelayedClipCountsAsPlayingButBeginsLater()
    {
        Source.Clip = _concert.Clip("Tick");
        Source.PlayDelayed(0.5f);
        World.Run(0.4f);
        Assert.True(Source.IsPlaying);
        Assert.Empty(_concert.Heard);
        World.Run(0.15f);
        Assert.Equal(["Tick"], _concert.Heard);
        World.Run(0.2f);
        Assert.False(Source.IsPlaying);
    }

    [Fact]
    public void WhatIsPlayedOnceRingsOutWhenItsObjectIsGone()
    {
        Source.Clip = _concert.Clip("Walk");
        Source.Play();
        Source.PlayOnce(_concert.Clip("Knock"));
        var (music, knock) = (World.Audio.Voices[0], World.Audio.Voices[1]);
        World.Destroy(Source.SceneObject);
        World.Tick();
        World.Tick();
        Assert.True(music.IsStopped);
        Assert.False(knock.IsStopped);
        Assert.Equal([knock], World.Audio.Voices);

        var other = World.CreateObject("Other").AddComponent<AudioSource>();
        other.PlayOnce(_concert.Clip("Knock"));
        other.Stop();
        other.SceneObject.SetActive(false);
        other.PlayOnce(_concert.Clip("Knock"));
        World.Tick();
        Assert.Equal([knock], World.Audio.Voices);
    }

    [Fact]
    public void AHandfulAtOnceIsHeardAsAFewNotesInTurn()
    {
        for (var i = 0; i < 10; i++)
            Source.PlayOnce(_concert.Clip("Bead"));
        var voices = World.Audio.Voices.ToArray();
        Assert.Single(_concert.Heard);
        World.Run(0.15f);
        Assert.Equal(2, _concert.Heard.Count());
        World.Run(0.3f);
        Assert.Equal([1, 2, 0.5f], voices.Select(voice => voice.Pitch));
    }

    [Theory]
    [InlineData(0.5f, 2)]
    [InlineData(1, 1)]
    public void AClimbBeginsAnewAfterARest(float seconds, float pitch)
    {
        Source.PlayOnce(_concert.Clip("Bead"));
        World.Run(seconds);
        Source.PlayOnce(_concert.Clip("Bead"));
        Assert.Equal(pitch, Assert.Single(World.Audio.Voices).Pitch);
    }

    [Fact]
    public void ANeighbourMayPlayItBeforeItCameOn()
    {
        using var world = new World(Library("Bell.prefab.yaml", "Ringer:\nAudioSource: Tick")) { ThrowsErrors = true };
        var source = world.Instantiate(world.Content.FindPrefab("Bell")!).GetComponent<AudioSource>()!;
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void TheQuietestGivesWayButNeverTheMusic()
    {
        var music = _concert.Hold("Walk", "Master/BGM/Music2");
        Assert.Equal(0, music.Volume);
        Source.Volume = 0.1f;
        Source.PlayOnce(_concert.Clip("Knock"));
        var quiet = World.Audio.Voices[^1];
        var loud = World.CreateObject("Loud").AddComponent<AudioSource>();
        for (var i = 0; i < AudioSystem.MostVoices; i++)
            loud.PlayOnce(_concert.Clip("Knock"));

        Assert.Equal(AudioSystem.MostVoices, World.Audio.Voices.Count);
        Assert.True(quiet.IsStopped);
        Assert.False(music.IsStopped);
    }

    [Fact]
    public void ASourceWithAReachFadesWithTheWayToTheNewestListener()
    {
        World.CreateObject("Old").AddComponent<AudioListener>();
        var ears = World.CreateObject("New").AddComponent<AudioListener>();
        (Source.Reach, Source.Clip, Source.Loops) = (10, _concert.Clip("Knock"), true);
        Source.Play();
        ears.Transform.Position = new Vector3(0, 0, 5);
        World.Tick();
        Assert.Equal(0.25f, World.Audio.Voices[0].Volume);
        ears.Enabled = false;
        World.Tick();
        Assert.Equal(1, World.Audio.Voices[0].Volume);
    }

    [Fact]
    public void TheNextWorldOfAWindowHasSoundToo()
    {
        var platform = new Platform { Sound = new Loudspeaker() };
        new World(platform: platform).Dispose();
        using var next = new World(platform: platform);
        Assert.False(((Loudspeaker)platform.Sound).IsPaused);
    }

    private static ContentLibrary Library(string path, string text)
    {
        var content = new ContentLibrary(typeof(Ringer).Assembly);
        content.AddText("Tick.sound.yaml", "voices: { volume: [0 0.5, 0.1 0] }");
        content.AddText(path, text);
        return content;
    }

    private sealed class Loudspeaker : ISoundOutput
    {
        public bool IsPaused { get; private set; }

        public void Play(Voice voice) { }
        public void Pause(bool paused) => IsPaused = paused;
    }

    public sealed class Ringer : Component
    {
        protected internal override void OnEnabled() => GetComponent<AudioSource>()!.Play();
    }
}
