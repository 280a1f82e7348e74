namespace Tidemark.Game;

/// <summary>Small operations on lists and other sequences.</summary>
public static partial class ArrayExtensions
{
    /// <summary>Adds an element unless the list already has it.</summary>
    public static bool AddExclusive<T>(this IList<T> list, T element)
    {
        if (list.Contains(element))
            return false;
        list.Add(element);
        return true;
    }

    public static void AddRangeExclusive<T>(this IList<T> list, IEnumerable<T> elements)
    {
        foreach (var element in elements)
            list.AddExclusive(element);
    }

    /// <summary>Inserts an element unless the list already has it.</summary>
    public static bool InsertExclusive<T>(this IList<T> list, int index, T element)
    {
        if (list.Contains(element))
            return false;
        list.Insert(Math.Clamp(index, 0, list.Count), element);
        return true;
    }

    /// <summary>Whether the predicate holds for at least this many elements; false for a count of 0.</summary>
    public static bool Any<T>(this IEnumerable<T> source, Func<T, bool> predicate, int count)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(predicate);
        foreach (var element in source)
        {
            if (predicate(element) && --count == 0)
                return true;
        }
        return false;
    }

    /// <summary>A new dictionary with converted keys and values.</summary>
    public static Dictionary<TNewKey, TNewValue>? Convert<TKey, TValue, TNewKey, TNewValue>(
        this IReadOnlyDictionary<TKey, TValue> source, Func<TKey, TValue, (TNewKey Key, TNewValue Value)>? converter)
        where TNewKey : notnull
    {
        if (converter is null)
            return null;
        var result = new Dictionary<TNewKey, TNewValue>(source.Count);
        foreach (var (oldKey, oldValue) in source)
        {
            var (key, value) = converter(oldKey, oldValue);
            result.Add(key, value);
        }
        return result;
    }

    public static void ForEach<T>(this IEnumerable<T>? source, Action<T>? action)
    {
        if (source is null || action is null)
            return;
        foreach (var element in source)
            action(element);
    }

    /// <summary>Runs a function for each element until it returns false.</summary>
    public static void ForEachCancellable<T>(this IEnumerable<T>? source, Func<T, bool>? function)
    {
        if (source is null || function is null)
            return;
        foreach (var element in source)
        {
            if (!function(element))
                return;
        }
    }

    public static int GetIndexOf<T>(this IReadOnlyList<T> list, T element) => list.IndexOf(element);

    /// <summary>The sequence repeated a number of times; null for 0 times.</summary>
    public static IEnumerable<T>? SelfConcat<T>(this IEnumerable<T> source, int times) => times switch
    {
        <= 0 => null,
        1 => source,
        _ => Enumerable.Repeat(source, times).SelectMany(part => part),
    };

    public static IEnumerable<T> TakeLast<T>(this IEnumerable<T> collection, int count)
    {
        ArgumentNullException.ThrowIfNull(collection);
        return Enumerable.TakeLast(collection, count);
    }
}
