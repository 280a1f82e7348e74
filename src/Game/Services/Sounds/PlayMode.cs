namespace Tidemark.Game;

/// <summary>The state of the music.</summary>
[Flags]
public enum PlayMode : byte
{
    Silence = 0,
    PlayingMusic = 1,
    PlaylistActive = 2,

    /// <summary>A list is playing: the next track follows when this one ends.</summary>
    NeedMusicSwitch = PlayingMusic | PlaylistActive,
}
