namespace Tidemark.Game;

/// <summary>The moods that the little faces express. One face may fit several.</summary>
[Flags]
public enum EmojiGroup : byte
{
    Joy = 1,
    Sad = 2,
    Love = 4,
    Money = 8,
    Surprising = 16,
    Angry = 32,
}
