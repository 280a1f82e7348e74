namespace Tidemark.Game;

/// <summary>What the music is doing.</summary>
[Flags]
public enum PlayMode : byte
{
    Silence = 0,
    PlayingMusic = 1,
    PlaylistActive = 2,

    /// <summary>The next track follows when this one has ended.</summary>
    NeedMusicSwitch = PlayingMusic | PlaylistActive,
}
