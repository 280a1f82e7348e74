namespace Tidemark.Engine;

/// <summary>Finds names of things that do not exist, such as a mission.</summary>
internal sealed class NamesCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        foreach (var values in content.Values.Where(value => value.Names is not null).GroupBy(value => value.Names!))
        {
            var names = (INames)Activator.CreateInstance(values.Key, nonPublic: true)!;
            var known = content.Names(names);
            foreach (var value in values.Where(_ => known.Count > 0))
            {
                // Some fields, such as a mask of collectors, hold several names in one text.
                foreach (var name in value.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Where(name => !known.Contains(name)))
                    yield return value.Mistake($"There is no {names.Thing} '{name}'.{Suggestion.For(name, known)}");
            }
        }
    }
}
