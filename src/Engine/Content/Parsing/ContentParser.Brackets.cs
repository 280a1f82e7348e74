namespace Tidemark.Engine;

internal sealed partial class ContentParser
{
    private const string NeedQuotes = "&*!|>%@`";

    private ContentNode ReadValue(int indent, bool isInBrackets)
    {
        var place = _cursor.Place;
        switch (_cursor.Current)
        {
            case '{':
                return ReadEntriesInBrackets(indent);
            case '[':
                return ReadItemsInBrackets(indent);
            case '"' or '\'':
                return new ContentNode(place) { Text = _cursor.ReadQuoted() };
        }
        if (NeedQuotes.Contains(_cursor.Current))
            _report(place, $"A text that begins with '{_cursor.Current}' needs quotes.");
        var text = _cursor.ReadPlain(isInBrackets);
        return text is "" or "~" or "null" ? new ContentNode(place) : new ContentNode(place) { Text = text };
    }

    private ContentNode ReadEntriesInBrackets(int indent)
    {
        var entries = new EntryList(_report);
        var place = _cursor.Place;
        _cursor.Advance();
        for (var isFirst = true; FindsPart(place, '}', indent, isFirst); isFirst = false)
        {
            var keyPlace = _cursor.Place;
            // Between brackets a name may do without a colon. It then has no value.
            var key = _cursor.ReadKey(isInBrackets: true) ?? _cursor.ReadPlain(isInBrackets: true);
            if (key.Length == 0)
            {
                _report(keyPlace, "Expected a name here.");
                _cursor.SkipPart();
                continue;
            }
            _cursor.SkipSpaces();
            var isAlone = _cursor.IsRestEmpty || _cursor.Current is ',' or '}';
            entries.Add(new ContentEntry(key, keyPlace, isAlone ? new ContentNode(_cursor.Place) : ReadValue(indent, isInBrackets: true)));
        }
        return new ContentNode(place) { Entries = entries.All };
    }

    private ContentNode ReadItemsInBrackets(int indent)
    {
        var items = new List<ContentNode>();
        var place = _cursor.Place;
        _cursor.Advance();
        for (var isFirst = true; FindsPart(place, ']', indent, isFirst); isFirst = false)
            items.Add(ReadValue(indent, isInBrackets: true));
        return new ContentNode(place) { Items = items };
    }

    /// <summary>Moves to the next part between brackets; false when there is none.</summary>
    private bool FindsPart(ContentPlace open, char close, int indent, bool isFirst)
    {
        var needsComma = !isFirst;
        while (true)
        {
            _cursor.SkipSpaces();
            if (_cursor.IsRestEmpty)
            {
                // A bracket may go on in lines that are indented further.
                if (_cursor.TrySkipLineInBrackets(close, indent))
                    continue;
                _report(open, $"This '{(close == '}' ? '{' : '[')}' is never closed.");
                return false;
            }
            if (_cursor.Current is '}' or ']')
            {
                // A wrong closing bracket is not skipped: it probably belongs to an outer pair.
                if (_cursor.Current == close)
                    _cursor.Advance();
                else
                    _report(_cursor.Place, $"Expected '{close}' here.");
                return false;
            }
            if (_cursor.Current == ',')
            {
                if (!needsComma)
                    _report(_cursor.Place, "A value is missing before this comma.");
                needsComma = false;
                _cursor.Advance();
            }
            else if (needsComma)
            {
                _report(_cursor.Place, "A comma is missing before this.");
                _cursor.SkipPart();
            }
            else
            {
                return true;
            }
        }
    }
}
