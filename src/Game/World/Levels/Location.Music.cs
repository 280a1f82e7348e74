namespace Tidemark.Game;

public sealed partial class Location
{
    [Authored] private AudioClip? _levelMusic;
    [Authored(Names = typeof(MusicNames))] private List<string> _music = [];
    [Authored(Names = typeof(MusicNames))] private List<string> _dangeonMusic = [];
    [Authored(Names = typeof(MusicNames))] private string _combatMusic = "";

    /// <summary>Plays the level's own tune. Without one, plays the list for islands or caves.</summary>
    public void StartLevelMusic()
    {
        var tunes = _battleZone ? _dangeonMusic : _music;
        if ((World.Find<Tune>()?.Clip ?? _levelMusic) is { } tune)
            SoundFennelger.Instance?.PlayMusic(tune);
        else if (tunes.Count > 0)
            SoundFennelger.Instance?.PlayMusic(tunes);
    }

    public void StartCombatMusic()
    {
        if (_combatMusic.Length > 0)
            SoundFennelger.Instance?.PlayMusic([_combatMusic]);
    }
}
