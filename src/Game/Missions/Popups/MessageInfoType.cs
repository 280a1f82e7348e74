namespace Tidemark.Game;

/// <summary>The looks of the popup beside a place.</summary>
public enum MessageInfoType
{
    Base = 0,
    Icon = 1,
    BaseButton = 2,
}
