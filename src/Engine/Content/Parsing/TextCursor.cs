using System.Buffers;
using System.Text;

namespace Tidemark.Engine;

/// <summary>Moves through the text of a content file and reads its words.</summary>
internal sealed class TextCursor(string text, Action<ContentPlace, string> report)
{
    private static readonly SearchValues<char> Stops = SearchValues.Create(":#\r\n");
    private static readonly SearchValues<char> BracketStops = SearchValues.Create(":#\r\n,{}[]");

    /// <summary>The words read so far. Most words of a file occur again and again, so each is made once.</summary>
    private readonly HashSet<string>.AlternateLookup<ReadOnlySpan<char>> _words = new HashSet<string>().GetAlternateLookup<ReadOnlySpan<char>>();
    private int _at;
    private int _line = 1;
    private int _lineStart;
    private bool _hasTab;

    public ContentPlace Place => new(_line, Indent + 1);

    /// <summary>Letters before the current one in its line.</summary>
    public int Indent => _at - _lineStart;

    public bool IsEnd => _at >= text.Length;
    public char Current => _at < text.Length ? text[_at] : '\n';
    public char Following => _at + 1 < text.Length ? text[_at + 1] : '\n';
    public bool IsLineEnd => Current is '\n' or '\r';

    /// <summary>Whether the line ends or a comment begins here.</summary>
    public bool IsRestEmpty => IsLineEnd || Current == '#';

    /// <summary>Whether an item of a list begins here.</summary>
    public bool IsItem => Current == '-' && Following is ' ' or '\n' or '\r';

    public void MoveToStart()
    {
        if (text.StartsWith('\uFEFF'))
            _lineStart = _at = 1;
        SkipToContent();
    }

    public void Advance() => _at++;

    public void SkipSpaces()
    {
        while (Current == ' ')
            _at++;
    }

    /// <summary>Moves to the next line that holds more than a comment.</summary>
    public void SkipLine()
    {
        if (EndLine())
            SkipToContent();
    }

    /// <summary>Moves on like <see cref="SkipLine"/>, but only if the next line still belongs to the open bracket.</summary>
    public bool TrySkipLineInBrackets(char close, int indent)
    {
        var before = (_at, _line, _lineStart);
        SkipLine();
        if (!IsEnd && (Indent > indent || Current == close))
            return true;
        (_at, _line, _lineStart) = before;
        return false;
    }

    /// <summary>Skips a part between brackets that could not be read.</summary>
    public void SkipPart()
    {
        while (!IsLineEnd && Current is not (',' or '}' or ']'))
            _at++;
    }

    /// <summary>Reads a name and the colon after it. If no colon follows, it returns null and stays where it was.</summary>
    public string? ReadKey(bool isInBrackets)
    {
        var start = _at;
        var key = Current is '"' or '\'' ? ReadQuoted() : ReadPlain(isInBrackets);
        SkipSpaces();
        if (key.Length > 0 && Current == ':')
        {
            _at++;
            return key;
        }
        _at = start;
        return null;
    }

    /// <summary>Whether a name without quotes and its colon come next.</summary>
    public bool IsAtKey()
    {
        var start = _at;
        var isKey = Current is not ('{' or '[' or '"' or '\'') && ReadKey(isInBrackets: false) is not null;
        _at = start;
        return isKey;
    }

    /// <summary>Reads a text without quotes.</summary>
    public string ReadPlain(bool isInBrackets)
    {
        var start = _at;
        while (true)
        {
            var next = text.AsSpan(_at).IndexOfAny(isInBrackets ? BracketStops : Stops);
            _at = next < 0 ? text.Length : _at + next;
            // A colon or hash ends the text only where it cannot be part of a word.
            var isPartOfWord = Current switch
            {
                ':' => !(Following is ' ' or '\n' or '\r' || (isInBrackets && Following is ',' or '}' or ']')),
                '#' => _at > start && text[_at - 1] is not (' ' or '\t'),
                _ => false,
            };
            if (!isPartOfWord)
                return Share(text.AsSpan(start, _at - start).TrimEnd(" \t"));
            _at++;
        }
    }

    /// <summary>Reads a text in quotes, which ends in its line.</summary>
    public string ReadQuoted()
    {
        var start = Place;
        var quote = Current;
        var read = new StringBuilder();
        for (_at++; !IsLineEnd; _at++)
        {
            if (Current == quote)
            {
                _at++;
                // Two single quotes stand for one.
                if (quote == '"' || Current != quote)
                    return read.ToString();
            }
            else if (Current == '\\' && quote == '"')
            {
                if (Following is 'n' or 't' or '"' or '\\')
                    _at++;
                else
                    report(Place, $"'\\{Following}' means nothing here; write a backslash as '\\\\'.");
                read.Append(Current switch { 'n' => '\n', 't' => '\t', var letter => letter });
                continue;
            }
            read.Append(Current);
        }
        report(start, "This quote is not closed in its line.");
        return read.ToString();
    }

    private string Share(ReadOnlySpan<char> word)
    {
        if (_words.TryGetValue(word, out var known))
            return known;
        var made = word.ToString();
        _words.Add(made);
        return made;
    }

    /// <summary>Moves behind the end of the line; false at the end of the text.</summary>
    private bool EndLine()
    {
        var end = text.AsSpan(_at).IndexOf('\n');
        _at = end < 0 ? text.Length : _at + end + 1;
        if (end < 0)
            return false;
        _line++;
        _lineStart = _at;
        return true;
    }

    private void SkipToContent()
    {
        while (!IsEnd)
        {
            SkipSpaces();
            if (Current == '\t')
            {
                if (!_hasTab)
                    report(Place, "Indent with spaces, not with tabs.");
                _hasTab = true;
                _at++;
            }
            else if (!IsRestEmpty || !EndLine())
            {
                return;
            }
        }
    }
}
