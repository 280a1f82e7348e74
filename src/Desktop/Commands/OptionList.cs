using System.Globalization;
using System.Text;

namespace Tidemark.Desktop.Commands;

/// <summary>The options of the command line.</summary>
internal static class OptionList
{
    private static readonly Option[] All =
    [
        new("--scene", "NAME", "play this scene instead of the game", (options, value) => options.Scene = value),
        new("--picture", "FILE", "draw a picture into a PNG file, without a window", (options, value) => options.Picture = value),
        new("--ticks", "N", "let so many ticks pass before the picture; 60 are a second", (options, value) => options.Ticks = ReadNumber(value, 0)),
        new("--size", "WxH", "size of the window or the picture in pixels, such as 1280x720", (options, value) => options.Size = ReadSize(value)),
        new("--script", "FILE", "play a text of input, as fast as it can, without a window; - reads it line by line from the terminal", (options, value) => options.Script = value),
        new("--check", null, "list all mistakes in the content", (options, _) => options.Checks = true),
        new("--sheets", "DIR", "draw every model on one sheet and every icon on another", (options, value) => options.SheetFolder = value),
        new("--screens", "DIR [NAME]", "draw all screens with made-up data, or that one, in both languages and three windows", (options, value) => options.ScreenFolder = value, (options, value) => options.Screen = value),
        new("--sounds", "DIR", "write every sound and tune into this folder, with pictures to compare them", (options, value) => options.SoundFolder = value),
        new("--data", "DIR", "keep saves, preferences and log in this folder", (options, value) => options.DataFolder = Path.GetFullPath(value)),
        new("--seed", "N", "start chance here, to see the same again", (options, value) => options.Seed = ReadNumber(value, int.MinValue)),
        new("--language", "CODE", "play in this language from now on, such as en or zh", (options, value) => options.Language = ReadLanguage(value)),
        new("--test", null, "play in test mode: Ctrl+D opens the developers' console", (options, _) => options.IsTest = true),
        new("--help", null, "show this", (options, _) => options.ShowsHelp = true),
    ];

    /// <exception cref="FormatException">Something is not understood; the message is for the person who typed it.</exception>
    public static Options Read(IReadOnlyList<string> arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Count; i++)
        {
            var parts = arguments[i].Split('=', 2);
            var option = Array.Find(All, option => option.Name == parts[0])
                ?? throw new FormatException($"There is no option '{parts[0]}'.{Suggestion.For(parts[0], All.Select(known => known.Name))} --help lists them all.");
            if (option.Value is null)
            {
                option.Take(options, "");
                continue;
            }
            var value = parts.Length == 2 ? parts[1] : i + 1 < arguments.Count && !arguments[i + 1].StartsWith("--", StringComparison.Ordinal) ? arguments[++i] : "";
            if (value.Length == 0)
                throw new FormatException($"{option.Name} needs a value: {option.Name} {option.Value}");
            try
            {
                option.Take(options, value);
                if (option.TakeMore is { } takeMore && i + 1 < arguments.Count && !arguments[i + 1].StartsWith("--", StringComparison.Ordinal))
                    takeMore(options, arguments[++i]);
            }
            catch (FormatException mistake)
            {
                throw new FormatException($"{option.Name} {value}: {mistake.Message}");
            }
        }
        return options;
    }

    public static string Describe()
    {
        var text = new StringBuilder("Tidemark, a 3D island adventure. Without options it starts the game.\n\n");
        foreach (var option in All)
            text.Append(CultureInfo.InvariantCulture, $"  {$"{option.Name} {option.Value}",-20}  {option.Meaning}\n");
        return text.ToString();
    }

    private static int ReadNumber(string text, int least) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) && number >= least ? number : throw new FormatException("This is no such number.");

    private static (int, int) ReadSize(string text)
    {
        const int Least = 16, Most = 8192;
        var sides = text.ToLowerInvariant().Split('x').Select(side => int.TryParse(side, NumberStyles.None, CultureInfo.InvariantCulture, out var pixels) ? pixels : 0).ToArray();
        return sides is [>= Least and <= Most, >= Least and <= Most]
            ? (sides[0], sides[1])
            : throw new FormatException($"Write a size as 1280x720, with sides of {Least} to {Most} pixels.");
    }

    private static string ReadLanguage(string text)
    {
        try
        {
            return CultureInfo.GetCultureInfo(text, predefinedOnly: true).Name;
        }
        catch (CultureNotFoundException)
        {
            throw new FormatException("This is no code of a language, such as en or zh-CN.");
        }
    }
}
