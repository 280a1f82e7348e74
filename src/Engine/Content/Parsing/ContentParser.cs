namespace Tidemark.Engine;

/// <summary>Reads the text of a content file, which is written in a part of YAML. After a mistake it goes on with what it can still understand.</summary>
internal sealed partial class ContentParser
{
    private readonly TextCursor _cursor;
    private readonly Action<ContentPlace, string> _report;

    private ContentParser(string text, Action<ContentPlace, string> report) => (_cursor, _report) = (new TextCursor(text, report), report);

    public static ContentNode Parse(string text, Action<ContentPlace, string> report)
    {
        var parser = new ContentParser(text, report);
        var cursor = parser._cursor;
        cursor.MoveToStart();
        if (cursor.IsEnd)
            return new ContentNode(ContentPlace.Start);
        var file = parser.ReadBlock();
        while (!cursor.IsEnd)
        {
            report(cursor.Place, "This line is indented less than the first one.");
            cursor.SkipLine();
        }
        return file;
    }

    /// <summary>Reads lines with the same indentation, with all that is nested in them.</summary>
    private ContentNode ReadBlock()
    {
        if (_cursor.IsItem)
            return ReadItems(_cursor.Indent);
        // Instead of names or items there may be one value in brackets.
        return _cursor.Current is '{' or '[' ? ReadRestOfLine(_cursor.Indent) : ReadEntries(_cursor.Indent);
    }

    private ContentNode ReadEntries(int indent)
    {
        var entries = new EntryList(_report);
        var place = _cursor.Place;
        while (ContinuesBlock(indent) && !_cursor.IsItem)
        {
            var keyPlace = _cursor.Place;
            if (_cursor.ReadKey(isInBrackets: false) is { } key)
            {
                entries.Add(new ContentEntry(key, keyPlace, ReadValueOfKey(indent)));
                continue;
            }
            _report(keyPlace, "Expected a name followed by ': ' here.");
            _cursor.SkipLine();
        }
        return new ContentNode(place) { Entries = entries.All };
    }

    private ContentNode ReadItems(int indent)
    {
        var items = new List<ContentNode>();
        var place = _cursor.Place;
        while (ContinuesBlock(indent) && _cursor.IsItem)
        {
            var itemPlace = _cursor.Place;
            _cursor.Advance();
            _cursor.SkipSpaces();
            if (_cursor.IsRestEmpty)
            {
                _cursor.SkipLine();
                items.Add(!_cursor.IsEnd && _cursor.Indent > indent ? ReadBlock() : new ContentNode(itemPlace));
            }
            else
            {
                items.Add(_cursor.IsItem || _cursor.IsAtKey() ? ReadBlock() : ReadRestOfLine(indent));
            }
        }
        return new ContentNode(place) { Items = items };
    }

    /// <summary>Whether the block goes on. Lines that are indented too far are reported and skipped.</summary>
    private bool ContinuesBlock(int indent)
    {
        while (!_cursor.IsEnd && _cursor.Indent > indent)
        {
            _report(_cursor.Place, "This line is indented too far, or the line above it already has a value.");
            var wrong = _cursor.Indent;
            do
                _cursor.SkipLine();
            while (!_cursor.IsEnd && _cursor.Indent >= wrong);
        }
        return !_cursor.IsEnd && _cursor.Indent == indent;
    }

    private ContentNode ReadValueOfKey(int indent)
    {
        _cursor.SkipSpaces();
        if (!_cursor.IsRestEmpty)
            return ReadRestOfLine(indent);
        var empty = new ContentNode(_cursor.Place);
        _cursor.SkipLine();
        if (_cursor.IsEnd)
            return empty;
        if (_cursor.Indent > indent)
            return ReadBlock();
        // The items of a list need not be indented further than its name.
        return _cursor.Indent == indent && _cursor.IsItem ? ReadItems(indent) : empty;
    }

    private ContentNode ReadRestOfLine(int indent)
    {
        var value = ReadValue(indent, isInBrackets: false);
        var isCut = _cursor.Current is not ' ' && !_cursor.IsRestEmpty;
        _cursor.SkipSpaces();
        if (isCut || !_cursor.IsRestEmpty)
            _report(_cursor.Place, "Nothing may follow the value here; a text with ': ' in it needs quotes.");
        _cursor.SkipLine();
        return value;
    }
}
