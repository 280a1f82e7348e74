namespace Tidemark.Game;

public static partial class ArrayExtensions
{
    /// <summary>Sets all elements to their default.</summary>
    public static T[] Clear<T>(this T[] array)
    {
        Array.Clear(array);
        return array;
    }

    public static T[] FillWith<T>(this T[] array, T value) => array.FillWith(_ => value);
    public static T[] FillWith<T>(this T[] array, Func<T> producer) => array.FillWith(_ => producer());

    public static T[] FillWith<T>(this T[] array, Func<int, T> producer)
    {
        for (var i = 0; i < array.Length; i++)
            array[i] = producer(i);
        return array;
    }

    public static T[,] FillWith<T>(this T[,] array, T value) => array.FillWith((_, _) => value);
    public static T[,] FillWith<T>(this T[,] array, Func<T> producer) => array.FillWith((_, _) => producer());

    public static T[,] FillWith<T>(this T[,] array, Func<int, int, T> producer)
    {
        for (var second = 0; second < array.GetLength(1); second++)
        {
            for (var first = 0; first < array.GetLength(0); first++)
                array[first, second] = producer(first, second);
        }
        return array;
    }

    /// <summary>Replaces the content of a collection by a number of new elements.</summary>
    public static TCollection InitWith<TCollection, T>(this TCollection collection, T value, int count) where TCollection : ICollection<T> =>
        collection.InitWith((int _) => value, count);

    /// <inheritdoc cref="InitWith{TCollection, T}(TCollection, T, int)"/>
    public static TCollection InitWith<TCollection, T>(this TCollection collection, Func<T> producer, int count) where TCollection : ICollection<T> =>
        collection.InitWith((int _) => producer(), count);

    /// <inheritdoc cref="InitWith{TCollection, T}(TCollection, T, int)"/>
    public static TCollection InitWith<TCollection, T>(this TCollection collection, Func<int, T> producer, int count) where TCollection : ICollection<T>
    {
        collection.Clear();
        for (var i = 0; i < count; i++)
            collection.Add(producer(i));
        return collection;
    }

    /// <summary>Replaces the content of the list by as many new elements as it has capacity for.</summary>
    public static List<T> InitWith<T>(this List<T> list, T value) => list.InitWith((int _) => value, list.Capacity);

    /// <inheritdoc cref="InitWith{T}(List{T}, T)"/>
    public static List<T> InitWith<T>(this List<T> list, Func<T> producer) => list.InitWith((int _) => producer(), list.Capacity);

    /// <inheritdoc cref="InitWith{T}(List{T}, T)"/>
    public static List<T> InitWith<T>(this List<T> list, Func<int, T> producer) => list.InitWith(producer, list.Capacity);
}
