using System.Globalization;

namespace Tidemark.Engine;

/// <summary>A line of text with a caret and a selection, without any looks.</summary>
internal sealed class EditedText
{
    private int _anchor;

    public string Value { get; private set; } = "";

    /// <summary>The number of characters before the caret.</summary>
    public int Caret { get; private set; }

    public int Start => Math.Min(Caret, _anchor);
    public int End => Math.Max(Caret, _anchor);
    public string Selected => Value[Start..End];

    public void Set(string value)
    {
        Value = value;
        MoveTo(value.Length);
    }

    public void SelectAll() => (_anchor, Caret) = (0, Value.Length);

    /// <param name="selects">Whether the caret extends the selection, as with Shift.</param>
    public void MoveTo(int place, bool selects = false)
    {
        Caret = Math.Clamp(place, 0, Value.Length);
        if (!selects)
            _anchor = Caret;
    }

    /// <summary>Moves the caret as an arrow key does.</summary>
    public void Step(bool isForward, bool selects)
    {
        if (Start != End && !selects)
            MoveTo(isForward ? End : Start);
        else
            MoveTo(isForward ? Next(Caret) : Previous(Caret), selects);
    }

    /// <summary>Takes the selected text away or, if none is selected, the character beside the caret.</summary>
    public void Erase(bool isForward)
    {
        if (Start == End)
            MoveTo(isForward ? Next(Caret) : Previous(Caret), selects: true);
        Replace("");
    }

    /// <summary>Writes text at the caret, in place of what is selected.</summary>
    public void Replace(string text)
    {
        var start = Start;
        Value = string.Concat(Value.AsSpan(0, start), text, Value.AsSpan(End));
        MoveTo(start + text.Length);
    }

    /// <summary>The place behind the letter or emoji that begins at this place.</summary>
    public int Next(int place) => place < Value.Length ? place + StringInfo.GetNextTextElementLength(Value.AsSpan(place)) : place;

    private int Previous(int place)
    {
        var (before, next) = (0, 0);
        while (next < place)
            (before, next) = (next, Next(next));
        return before;
    }
}
