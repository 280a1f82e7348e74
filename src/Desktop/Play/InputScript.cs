using System.Globalization;
using System.Numerics;

namespace Tidemark.Desktop.Play;

/// <summary>Reads a script that plays the game, one step a line: <c>hold Up 2</c>, <c>tap 540 1200</c>, <c>wait 3</c>, <c>picture shore.png</c>.</summary>
internal static class InputScript
{
    private const int TapTicks = 3;

    private static readonly Dictionary<string, (string Shape, Func<string[], ScriptStep> Read)> Steps = new()
    {
        ["hold"] = ("hold Up 2, or Up+Left", words => new ScriptStep.Hold([.. words[1].Split('+').Select(ReadKey)], ReadTicks(words[2]))),
        ["tap"] = ("tap 540 1200", words => new ScriptStep.Drag(ReadPlace(words, 1), ReadPlace(words, 1), TapTicks)),
        ["drag"] = ("drag 540 1200 540 900 0.5", words => new ScriptStep.Drag(ReadPlace(words, 1), ReadPlace(words, 3), ReadTicks(words[5]))),
        ["move"] = ("move 540 1200", words => new ScriptStep.Move(ReadPlace(words, 1))),
        ["press"] = ("press", _ => new ScriptStep.Press()),
        ["release"] = ("release", _ => new ScriptStep.Release()),
        ["scroll"] = ("scroll down 3, or up", words => new ScriptStep.Scroll(new Vector2(0, ReadUpOrDown(words[1]) * ReadNumber(words[2])))),
        ["type"] = ("type some text", words => new ScriptStep.Type(string.Join(' ', words[1..]))),
        ["wait"] = ("wait 3", words => new ScriptStep.Wait(ReadTicks(words[1]))),
        ["picture"] = ("picture shore.png", words => new ScriptStep.Picture(string.Join(' ', words[1..]))),
        ["quit"] = ("quit", _ => new ScriptStep.Quit()),
    };

    /// <exception cref="FormatException">The file is missing or has mistakes.</exception>
    public static IReadOnlyList<ScriptStep> Read(string file)
    {
        if (!File.Exists(file))
            throw new FormatException($"There is no script '{file}'.");
        var steps = new List<ScriptStep>();
        var mistakes = new List<string>();
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            try
            {
                if (ReadLine(line) is { } step)
                    steps.Add(step);
            }
            catch (FormatException mistake)
            {
                mistakes.Add($"{file}({number}): {mistake.Message}");
            }
        }
        return mistakes.Count == 0 ? steps : throw new FormatException(string.Join(Environment.NewLine, mistakes));
    }

    /// <summary>Plays each line before the next is read, so that a person can look at a picture before he writes the next line.</summary>
    public static IEnumerable<ScriptStep> Follow(TextReader lines, TextWriter answers)
    {
        while (lines.ReadLine() is { } line)
        {
            ScriptStep? step = null;
            var answer = $"done: {line}";
            try
            {
                step = ReadLine(line);
            }
            catch (FormatException mistake)
            {
                answer = mistake.Message;
            }
            if (step is not null)
                yield return step;
            answers.WriteLine(answer);
            answers.Flush();
        }
    }

    private static ScriptStep? ReadLine(string line)
    {
        var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        if (words.Length == 0)
            return null;
        if (!Steps.TryGetValue(words[0], out var step))
            throw new FormatException($"There is no step '{words[0]}'.{Suggestion.For(words[0], Steps.Keys)} There are: {string.Join(", ", Steps.Keys)}.");
        try
        {
            return step.Read(words);
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
        {
            var reason = error is FormatException ? $" {error.Message}" : "";
            throw new FormatException($"'{line.Trim()}' is not understood.{reason} Write it as: {step.Shape}", error);
        }
    }

    private static Key ReadKey(string word)
    {
        // "1" means Digit1. "Ctrl", "Shift" and "Alt" mean the left one of the two keys.
        var name = int.TryParse(word, CultureInfo.InvariantCulture, out _) ? "Digit" + word : word;
        var isKnown = Enum.TryParse<Key>(name, ignoreCase: true, out var key) || (word.Length > 0 && Enum.TryParse("Left" + word, ignoreCase: true, out key));
        return isKnown && key != Key.None ? key : throw new FormatException($"There is no key '{word}'.{Suggestion.For(word, Enum.GetNames<Key>())}");
    }

    private static int ReadTicks(string word) => Math.Max((int)MathF.Round(ReadNumber(word) / Clock.Step), 1);

    private static int ReadUpOrDown(string word) => word switch { "up" => 1, "down" => -1, _ => throw new FormatException($"'{word}' is neither up nor down.") };

    private static Vector2 ReadPlace(string[] words, int at) => new(ReadNumber(words[at]), ReadNumber(words[at + 1]));

    private static float ReadNumber(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && number >= 0 && float.IsFinite(number)
            ? number
            : throw new FormatException($"'{word}' is no number from 0 on.");
}
