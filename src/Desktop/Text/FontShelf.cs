using System.Text;

namespace Tidemark.Desktop.Text;

/// <summary>Finds a font for each letter: first among the game's own, then among the system's.</summary>
internal sealed class FontShelf : IDisposable
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "fonts");

    private const int Japanese = 2, Chinese = 3;

    /// <summary>The first two fonts are the weights of the game's own lettering; the others have the letters that it lacks.</summary>
    private readonly List<Lazy<FontFile?>> _fonts =
    [
        Open("Baloo2_700Bold"),
        Open("Baloo2_800ExtraBold"),
        Open("MPLUSRounded1c_800ExtraBold"),
        Open("NotoSansSC_800ExtraBold"),
        Open("Jua_400Regular", size: 1.06f),
        Open("Cairo_800ExtraBold"),
    ];

    private readonly SystemFonts _system = new();

    /// <summary>The letters that no font has.</summary>
    private readonly HashSet<int> _missing = [];

    public FontFile this[int number] => _fonts[number].Value ?? throw new ArgumentException($"There is no font {number}.");

    /// <summary>The number of a font that has a letter, or -1 when none has.</summary>
    /// <param name="likely">The font of the letter before; a word should not mix fonts.</param>
    /// <param name="isJapanese">Whether Chinese characters are to look as in Japan.</param>
    public int Find(Rune letter, Font weight, int likely, bool isJapanese)
    {
        var own = weight == Font.Heavy ? 1 : 0;
        if (Has(own, letter))
            return own;
        if (IsChinese(letter))
            likely = isJapanese ? Japanese : Chinese;
        if (likely > 1 && Has(likely, letter))
            return likely;
        for (var i = 2; i < _fonts.Count; i++)
        {
            if (Has(i, letter))
                return i;
        }
        return _missing.Contains(letter.Value) ? -1 : AddSystemFont(letter);
    }

    public void Dispose()
    {
        foreach (var font in _fonts.Where(font => font.IsValueCreated))
            font.Value?.Dispose();
    }

    private bool Has(int number, Rune letter) => _fonts[number].Value?.Has(letter.Value) == true;

    private int AddSystemFont(Rune letter)
    {
        if (_system.Find(letter) is not { } path)
        {
            _missing.Add(letter.Value);
            Log.Warning($"No font has '{letter}' (U+{letter.Value:X4}), so a box is shown.");
            return -1;
        }
        _fonts.Add(new Lazy<FontFile?>(new FontFile(path)));
        return _fonts.Count - 1;
    }

    private static bool IsChinese(Rune letter) =>
        letter.Value is (>= 0x2e80 and < 0x3040) or (>= 0x3400 and < 0xa000) or (>= 0xf900 and < 0xfb00) or (>= 0xff00 and < 0xffe0) or (>= 0x20000 and < 0x40000);

    private static Lazy<FontFile?> Open(string name, float size = 1) => new(() =>
    {
        var path = Path.Combine(Folder, name + ".ttf");
        return File.Exists(path) ? new FontFile(path, size) : null;
    });
}
