using System.Globalization;

namespace Tidemark.Benchmarks.Walk;

/// <summary>The parts of the game that a film shows.</summary>
/// <param name="Start">The first mission to play, or a folder with a save from which the player goes on; without one he plays from the beginning.</param>
/// <param name="From">The first mission with pictures, counted from 1; 0 is the prologue. <paramref name="To"/> is the last.</param>
/// <param name="Every">Seconds of play between two pictures.</param>
internal sealed record FilmWishes(string Folder, int From = 1, int To = 29, float Every = 5, int Width = 1280, int Height = 720, string Language = "en", string Start = "")
{
    public const string Shape = "film DIR [from=1] [to=29] [every=5] [size=1280x720] [language=en] [start=PurchaseHome]";

    /// <exception cref="FormatException">The words do not have the <see cref="Shape"/>.</exception>
    public static FilmWishes Read(string[] words) =>
        words is [var folder, .. var rest] ? rest.Aggregate(new FilmWishes(folder), (wishes, word) => wishes.With(word)) : throw new FormatException();

    private FilmWishes With(string word) => word.Split('=') switch
    {
        ["from", var mission] => this with { From = ReadWhole(mission) },
        ["to", var mission] => this with { To = ReadWhole(mission) },
        ["every", var seconds] => this with { Every = float.Parse(seconds, CultureInfo.InvariantCulture) },
        ["size", var size] when size.Split('x') is [var width, var height] => this with { Width = ReadWhole(width), Height = ReadWhole(height) },
        ["start", var mission] => this with { Start = mission },
        ["language", var code] => this with { Language = code },
        _ => throw new FormatException(),
    };

    private static int ReadWhole(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
