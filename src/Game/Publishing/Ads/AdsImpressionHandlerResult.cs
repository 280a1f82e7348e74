namespace Tidemark.Game;

/// <summary>What a handler decides about an advert.</summary>
public enum AdsImpressionHandlerResult
{
    Show = 0,
    Skip = 1,
}
