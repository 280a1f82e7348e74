using System.Text.RegularExpressions;

namespace Tidemark.Game;

/// <summary>Checks missions whose names say what to collect, such as <c>Dynamic-CollectResource-Wood-5</c>: the goods and their text must exist.</summary>
internal sealed partial class CollectingCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        if (content.Library.FindSettings<GameSettings>() is not { Goods.Count: > 0 } settings)
            yield break;
        var texts = content.Names(new TextNames());
        foreach (var (path, text) in content.Files)
        {
            foreach (var goods in Collecting().Matches(text).Select(found => found.Groups[1]))
            {
                if (!Enum.TryParse<ResourceType>(goods.Value, out var type) || settings.GetGoods(type) is not { } known)
                    yield return ContentError.At(path, text, goods.Index, $"There are no goods '{goods.Value}'.{Suggestion.For(goods.Value, Enum.GetNames<ResourceType>())}");
                else if (!texts.Contains(known.MissionKey))
                    yield return ContentError.At(path, text, goods.Index, $"A mission that asks for {type} needs the text '{known.MissionKey}'.");
            }
        }
    }

    [GeneratedRegex(@"\bDynamic-CollectResource-(\w+)-\d")]
    private static partial Regex Collecting();
}
