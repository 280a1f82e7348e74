/*
 * Checks the sound effects, music and volume of SoundFennelger, which is placed in a fresh world
 * for each test. The tests start sounds, let world time run, and compare the names of the voices
 * that have not stopped. Fades and playlists move on only with that time, so the seconds given to
 * Run carry the meaning.
 */
namespace Tidemark.Game.Tests.Services;

public sealed class SoundTests : IDisposable
{
    private readonly World _world = TestWorld.Create();
    private readonly SoundFennelger _sounds;

    public SoundTests() => _sounds = _world.Place<SoundFennelger>(nameof(SoundFennelger));

    public void Dispose() => _world.Dispose();

    [Fact]
    public void ButtonsKeepTheirClickInAPausedGame()
    {
        _world.Clock.Pause(this);
        for (var i = 0; i < 6; i++)
            _sounds.PlaySfx("ButtonClick");
        // Six clicks in the same moment leave four voices, the most that sound together here.
        Assert.Equal(4, _world.Sounds().Length);
        // The clicks run out although the clock is paused, which makes room for new ones.
        _world.Run(1);
        Assert.Empty(_world.Sounds());
        _sounds.PlaySfx("ButtonClick");
        Assert.Single(_world.Sounds());
    }

    [Fact]
    public void OnePieceOfMusicFadesIntoTheNext()
    {
        _sounds.PlayMusic(["Homeshore"]);
        _world.Run(2);
        // Asking for the piece that is already playing adds no second voice.
        _sounds.PlayMusic(["Homeshore"]);
        Assert.Equal(["Homeshore"], _world.Sounds());

        _sounds.PlayMusic(["Cave"]);
        _world.Run(1);
        // Halfway through the change both are heard. Sorting and reversing gives a fixed order,
        // Homeshore before Cave, whichever voice comes first.
        Assert.Equal(["Homeshore", "Cave"], _world.Sounds().Order().Reverse());
        _world.Run(1);
        // What faded out does not play on unheard.
        Assert.Equal(["Cave"], _world.Sounds());
        _sounds.StopMusic();
        Assert.Empty(_world.Sounds());
    }

    [Fact]
    public void ATuneGoesOnWhereItWasUnlessThatIsLongAgo()
    {
        PlayFor("Homeshore", 8);
        PlayFor("Cave", 5);
        PlayFor("Homeshore", 2);
        // The tune goes on from second 8 and plays 2 more, so it stands near 10. After 700 seconds
        // away it begins again and stands near 2.
        Assert.InRange(FindPosition("Homeshore"), 9.9, 10.1);
        PlayFor("Cave", 700);
        PlayFor("Homeshore", 2);
        Assert.InRange(FindPosition("Homeshore"), 1.9, 2.1);

        void PlayFor(string tune, float seconds)
        {
            _sounds.PlayMusic([tune]);
            _world.Run(seconds);
        }

        // Looks only at sources that are playing, as a source that has stopped may still hold the
        // clip.
        double FindPosition(string tune) => _world.FindAll<AudioSource>().Find(source => source is { IsPlaying: true } && source.Clip?.Name == tune)!.Position;
    }

    [Fact]
    public void APlaylistGoesOnWhenATrackHasEnded()
    {
        var tracks = 0;
        _sounds.OnPlaylistTrackChange += () => tracks++;
        _sounds.PlayMusic("Coin", ["Chop", "Hit"]);
        Assert.Equal(["Coin"], _world.Sounds());
        _world.Run(_world.Content.Find<AudioClip>("Coin")!.Length + 0.1f);
        // The first track raised no event; the count goes up only when the list moves on.
        Assert.Equal((1, "Chop"), (tracks, Assert.Single(_world.Sounds())));

        _sounds.MuteMusic = true;
        // While the music is muted the list stands still, and it moves on to Hit right after the
        // mute ends.
        _world.Run(2);
        Assert.Equal(1, tracks);
        _sounds.MuteMusic = false;
        _world.Run(0.05f);
        Assert.Equal((2, "Hit"), (tracks, Assert.Single(_world.Sounds())));
    }

    [Fact]
    public void AMutedLevelComesBackAsItWasSetMeanwhile()
    {
        Assert.Equal(0.8f, _sounds.BgmVolume, 3);
        _sounds.MuteMusic = true;
        _sounds.BgmVolume = 0.5f;
        // While muted the level reads as 0, but the 0.5 is remembered.
        Assert.Equal(0, _sounds.BgmVolume);
        _sounds.MuteMusic = false;
        Assert.True(_sounds.Mixer!.GetFloat("BgmVolume", out var decibels));
        // The level is not a plain amplitude: 20 * log10(0.5) would be about -6 decibels, not -30.
        Assert.Equal(-30, decibels, 3);
    }

    [Fact]
    public void AMissingSoundIsSilentAndLoggedOnce()
    {
        using var log = new LogCapture();
        _sounds.PlaySfx("Sounds/Nothing");
        _sounds.PlaySfx("Sounds/Nothing", DuckType.AllSources);
        // The message names only the last part of the path, and the call with ducking does not log
        // it again.
        Assert.Equal("There is no sound 'Nothing'.", Assert.Single(log.Errors));
        Assert.Empty(_world.Sounds());
    }
}
