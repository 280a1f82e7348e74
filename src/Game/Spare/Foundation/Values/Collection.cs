using System.Diagnostics.CodeAnalysis;

namespace Tidemark.Game.Foundation;

public static class Collection
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] IEnumerable<T>? sequence) => sequence is null || !sequence.Any();
}
