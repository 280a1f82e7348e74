using System.Text;
using HarfBuzzSharp;
using HarfBuzzFont = HarfBuzzSharp.Font;

namespace Tidemark.Desktop.Text;

/// <summary>The fonts of the machine, for letters that the game's own fonts lack.</summary>
internal sealed class SystemFonts
{
    private readonly Lazy<string[]> _files = new(() => [.. Folders
        .Where(Directory.Exists)
        .SelectMany(folder => Directory.EnumerateFiles(folder, "*.?t?", new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true }))
        .Where(file => Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc")
        .OrderBy(Strangeness).ThenBy(file => file, StringComparer.Ordinal)]);

    /// <summary>The fonts searched so far. They stay open, as more letters may follow.</summary>
    private readonly List<HarfBuzzFont> _fonts = [];

    private static IEnumerable<string> Folders =>
    [
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
        "/usr/share/fonts",
        "/usr/local/share/fonts",
        "/System/Library/Fonts",
        "/Library/Fonts",
    ];

    /// <summary>The file of the most fitting font that has the letter.</summary>
    public string? Find(Rune letter)
    {
        for (var i = 0; i < _files.Value.Length; i++)
        {
            if (i == _fonts.Count)
                _fonts.Add(Open(_files.Value[i]));
            if (_fonts[i].TryGetNominalGlyph(letter.Value, out _))
                return _files.Value[i];
        }
        return null;
    }

    private static HarfBuzzFont Open(string file)
    {
        using var blob = Blob.FromFile(file);
        using var face = new Face(blob, 0);
        var font = new HarfBuzzFont(face);
        font.SetFunctionsOpenType();
        return font;
    }

    /// <summary>How little a font fits to the game's lettering, which is bold and has no serifs.</summary>
    private static int Strangeness(string file)
    {
        var name = Path.GetFileName(file);
        return (Contains("bold") ? 0 : 1) + (Contains("sans") ? 0 : 1) + (Contains("serif") || Contains("mono") || Contains("condensed") ? 3 : 0) + (Contains("italic") || Contains("oblique") ? 6 : 0);

        bool Contains(string word) => name.Contains(word, StringComparison.OrdinalIgnoreCase);
    }
}
