using Tidemark.Desktop.Play;

namespace Tidemark.Desktop.Commands;

/// <summary>Lists all mistakes in the content.</summary>
internal static class ContentCheck
{
    /// <summary>Whether the content has no mistakes.</summary>
    public static bool Run()
    {
        var mistakes = WorldMaker.ReadContent(new Platform().ContentFolder).Check();
        foreach (var mistake in mistakes)
            Console.WriteLine(mistake);
        Console.WriteLine(mistakes.Count == 0 ? "The content has no mistakes." : $"The content has {mistakes.Count} mistake{(mistakes.Count == 1 ? "" : "s")}.");
        return mistakes.Count == 0;
    }
}
