namespace Tidemark.Game;

/// <summary>Checks that the flag with which an island begins can be drawn.</summary>
internal sealed class FlagCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        if (content.Library.FindSettings<GameSettings>() is not { } settings)
            yield break;
        if (settings.GetVavazovoColor(settings.DefaultVavazovoColorType) is null || settings.GetVavazovoEmblem(settings.DefaultVavazovoEmblemType) is null
            || settings.GetVavazovoPattern(settings.DefaultVavazovoPatternType) is null)
            yield return new ContentError(nameof(GameSettings), 1, 1, "The lists of the flag lack the colour, emblem or pattern that new islands fly.");
    }
}
