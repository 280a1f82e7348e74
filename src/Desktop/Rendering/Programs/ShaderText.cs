using System.Text;

namespace Tidemark.Desktop.Rendering;

/// <summary>The shaders that are built into the program, with the files that they include.</summary>
internal sealed class ShaderText
{
    private const string Include = "#include ";
    private readonly Dictionary<string, string> _texts = [];

    /// <summary>Replaces the text of one file, for example to try out another light. Call this before the first shader is built.</summary>
    public void Replace(string name, string text) => _texts[name] = text;

    public string Read(string name)
    {
        if (_texts.TryGetValue(name, out var known))
            return known;
        using var file = typeof(ShaderText).Assembly.GetManifestResourceStream($"Tidemark.Desktop.Rendering.Shaders.{name}")
            ?? throw new ArgumentException($"There is no shader '{name}'.", nameof(name));
        using var reader = new StreamReader(file);
        var text = new StringBuilder();
        while (reader.ReadLine() is { } line)
            text.AppendLine(line.StartsWith(Include, StringComparison.Ordinal) ? Read(line[Include.Length..].Trim()) : line);
        return _texts[name] = text.ToString();
    }
}
