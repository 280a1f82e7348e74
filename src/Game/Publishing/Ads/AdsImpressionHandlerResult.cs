namespace Tidemark.Game;

/// <summary>Whether an advert is shown after its handler was asked.</summary>
public enum AdsImpressionHandlerResult
{
    Show = 0,
    Skip = 1,
}
