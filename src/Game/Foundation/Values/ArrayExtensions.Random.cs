namespace Tidemark.Game;

public static partial class ArrayExtensions
{
    /// <exception cref="ArgumentOutOfRangeException">The list is empty.</exception>
    public static T GetRandom<T>(this IReadOnlyList<T> list) => list.GetRandom(out _);

    /// <inheritdoc cref="GetRandom{T}(IReadOnlyList{T})"/>
    public static T GetRandom<T>(this IReadOnlyList<T> list, out int index)
    {
        index = World.Current.Random.Range(0, list.Count);
        return list[index];
    }

    /// <summary>Picks several random elements. An element is picked twice only if duplicates are allowed and the source has fewer elements than asked for.</summary>
    public static List<T> GetRandom<T>(this IEnumerable<T> source, int count, bool withDuplicates)
    {
        var pool = source.ToList();
        var result = new List<T>();
        if (!withDuplicates)
            count = Math.Min(count, pool.Count);
        for (; pool.Count > 0 && pool.Count < count; count -= pool.Count)
            result.AddRange(pool);
        for (; pool.Count > 0 && count > 0; count--)
        {
            result.Add(pool.GetRandom(out var index));
            pool.RemoveAt(index);
        }
        return result;
    }

    public static T? RandomOrDefault<T>(this IEnumerable<T> source) => source.ElementAtOrDefault(World.Current.Random.Range(0, source.Count()));

    public static void Shuffle<T>(this IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var other = World.Current.Random.Range(0, i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}
