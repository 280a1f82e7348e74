using System.Text;

namespace Tidemark.Game;

/// <summary>Breaks a text into lines, at spaces where possible.</summary>
/// <param name="measure">Returns the width of a letter, with the gap to the next one.</param>
internal sealed class FennelTextWrapper(Func<char, float> measure)
{
    private readonly StringBuilder _line = new();
    private FennelTextInfo _result = new();
    private float _lineWidth;           // the width of the whole words in the line

    /// <summary>The width at which lines are broken; 0 for no limit.</summary>
    public int MaxWidth { get; init; }

    /// <summary>The text may be one line longer than this.</summary>
    public int MaxLines { get; init; } = int.MaxValue;

    /// <summary>Despite its name, this keeps a number and the next word on one line.</summary>
    public bool BreakDigits { get; init; }

    private bool IsFull => _result.String.Count > MaxLines;

    public FennelTextInfo Wrap(string text)
    {
        _result = new FennelTextInfo();
        _line.Clear();
        var (word, width) = (0, 0f);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '\n')
            {
                AddWord(text.AsSpan(word, i - word), width);
                End(width);
                (word, width) = (i + 1, 0);
            }
            else
            {
                if (text[i] == ' ' && i > word && !(BreakDigits && char.IsAsciiDigit(text[i - 1])))
                {
                    AddWord(text.AsSpan(word, i - word), width);
                    word = i + 1;
                }
                var step = measure(text[i]);
                width += step;
                if (MaxWidth <= 0 || MathF.Round(width) <= MaxWidth)
                    continue;
                if (_line.Length > 0)
                {
                    // The word that did not fit begins the next line, so it is measured again.
                    End(_lineWidth);
                    (i, width) = (word - 1, 0);
                }
                else if (i > word)
                {
                    _line.Append(text, word, i - word);
                    End(width - step);
                    (word, width) = text[i] == ' ' ? (i + 1, 0) : (i, step);
                }
            }
            if (IsFull)
                return _result;
        }
        if (word < text.Length || _line.Length > 0 || text.EndsWith('\n'))
        {
            AddWord(text.AsSpan(word), width);
            End(width);
        }
        return _result;
    }

    private void AddWord(ReadOnlySpan<char> word, float width)
    {
        if (word.IsEmpty)
            return;
        if (_line.Length > 0)
            _line.Append(' ');
        _line.Append(word);
        _lineWidth = width;
    }

    private void End(float width)
    {
        _result.Append(_line.ToString(), width);
        _line.Clear();
    }
}
