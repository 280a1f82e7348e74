namespace Tidemark.Game.Edition;

/// <summary>How an advert ended.</summary>
public enum AdResult
{
    NotReady = -1,
    Success = 0,
    Failed = 1,
}
