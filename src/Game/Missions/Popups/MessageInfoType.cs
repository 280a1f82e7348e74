namespace Tidemark.Game;

/// <summary>The looks of a popup.</summary>
public enum MessageInfoType
{
    Base = 0,
    Icon = 1,
    BaseButton = 2,
}
