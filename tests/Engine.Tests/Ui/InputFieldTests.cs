/*
 * Checks editing in a text field: keys, caret, clipboard, limits and the events that report
 * changes. Each test gets its own instance from xUnit, with one screen holding a field of 300 by
 * 60 units and a list that the constructor fills from the field's three events. Tests start
 * editing by a click or by Edit, send strokes through Type, which ends with a tick, and then read
 * the value or the list.
 */
namespace Tidemark.Engine.Tests;

public sealed class InputFieldTests : IDisposable
{
    private readonly TestScreen _screen = new("""
        /Field:
          Box: { size: 300 60 }
          Image:
          InputField: { text: /Text, hint: /Hint, limit: 12 }
          /Text: { Box: { anchor: Stretch }, Text: { size: 40, align: Left } }
          /Hint: { Text: name }
        """);
    private readonly List<string> _heard = [];

    /// <summary>
    /// The prefixes keep the kinds apart in one list, so a test can also check the order: a change
    /// is the bare text, then "end", then "enter".
    /// </summary>
    public InputFieldTests()
    {
        Field.Changed += text => _heard.Add(text);
        Field.Ended += text => _heard.Add($"end {text}");
        Field.Submitted += text => _heard.Add($"enter {text}");
    }

    private InputField Field => _screen.Find<InputField>("Field");

    public void Dispose() => _screen.Dispose();

    /// <summary>
    /// The emoji is four UTF-16 units, yet one Backspace must take it whole. Cutting "bc" from
    /// "abc" and pasting twice gives "abcbc". Escape brings back the text from before editing, here
    /// an empty one.
    /// </summary>
    [Theory]
    [InlineData("abc Left Left Backspace x", "xbc")]
    [InlineData("abc Home Delete End d", "bcd")]
    [InlineData("abc ^A x", "x")]
    [InlineData("abc +Left +Left ^X ^V ^V", "abcbc")]
    [InlineData("a👍🏽b Left Backspace", "ab")]
    [InlineData("abcdefghijklmnop", "abcdefghijkl")]
    [InlineData("abc Escape", "")]
    public void KeysEditTheText(string strokes, string text)
    {
        _screen.World.Ui.Click(Field);
        Type(strokes);
        Assert.Equal(text, Field.Value);
        Assert.Equal(text, _screen.Find<Text>("Field/Text").Value);
    }

    [Fact]
    public void EveryChangeIsReportedAndTheEndOnce()
    {
        Field.Value = "by code";
        Field.Value = "by code";
        Field.Value = "";
        _screen.World.Ui.Click(Field);
        Assert.True(_screen.World.Input.IsTyping);
        Type("ab Left Enter");
        Type("lost");
        // The second identical value reports nothing, and "lost" goes nowhere because Enter has
        // ended the editing.
        Assert.Equal(["by code", "", "ab", "end ab", "enter ab"], _heard);
        Assert.False(_screen.World.Input.IsTyping);
    }

    [Fact]
    public void EachCharacterIsChecked()
    {
        // The result is the character to insert, and '\0' drops it. In "1x,5,0" the x is dropped,
        // the first comma becomes a point, and the second is dropped because there is a point
        // already.
        Field.Check = (text, at, typed) => char.IsAsciiDigit(typed) ? typed : typed == ',' && !text.Contains('.') ? '.' : '\0';
        Field.Edit();
        Type("1x,5,0");
        Assert.Equal("1.50", Field.Value);
    }

    [Fact]
    public void TheFirstPressMarksTheTextAndTheNextMovesTheCaret()
    {
        Field.Value = "old";
        _screen.World.Ui.Click(Field);
        // The click has marked "old", so the first letters replace it.
        Type("abcdef");
        Assert.Equal("abcdef", Field.Value);
        // Letters are half as wide as high, so the third ends 60 units from the left.
        _screen.World.Ui.Press(Field, _screen.Pixel(390 + 58, 960));
        _screen.World.Ui.Release();
        Type("-");
        Assert.Equal("abc-def", Field.Value);
        // Four letters of 20 units put the caret at 390 + 80 = 470.
        Assert.Equal("470 936 4 48", _screen.PlaceOf("Field/Caret"));
        _screen.World.Input.PressPointer(0, _screen.Pixel(5, 5));
        _screen.World.Tick();
        Assert.Equal("end abc-def", _heard[^1]);
    }

    [Fact]
    public void AClickCutsNoEmojiInHalf()
    {
        Field.Value = "a👍🏽b";
        Field.Edit();
        // The emoji ends 60 units from the left.
        _screen.World.Ui.Press(Field, _screen.Pixel(390 + 58, 960));
        _screen.World.Ui.Release();
        Type("-");
        Assert.Equal("a👍🏽-b", Field.Value);
    }

    [Fact]
    public void EscapeReportsTheOldTextOnce()
    {
        Field.Edit();
        Type("ab");
        Type("Escape");
        // Escape counts as a change back to the empty text and as an end, but not as a submit.
        Assert.Equal(["ab", "", "end "], _heard);
    }

    [Fact]
    public void ALongTextMovesSoThatTheCaretIsSeen()
    {
        Field.Limit = 0;
        Field.Edit();
        Type("abcdefghijklmnopqrst");
        // A limit of 0 lets all 20 letters in. They are 400 units wide in a field of 300, and the
        // caret needs 4 more: 300 - 400 - 4 = -104.
        Assert.Equal(-104, _screen["Field/Text"].Position.X, 1);
        Type("Home");
        Assert.Equal(0, _screen["Field/Text"].Position.X, 1);
        Type("End Enter");
        Assert.Equal(0, _screen["Field/Text"].Position.X, 1);
    }

    /// <summary>Words that name a key press it, + with Shift and ^ with Ctrl; all others are typed.</summary>
    private void Type(string strokes)
    {
        var input = _screen.World.Input;
        foreach (var stroke in strokes.Split(' '))
        {
            // TryParse also accepts plain numbers as enum values, so words that begin with a digit
            // are typed, as are those that begin with a small letter.
            if (!Enum.TryParse<Key>(stroke.TrimStart('+', '^'), out var key) || char.IsLower(stroke[0]) || char.IsDigit(stroke[0]))
            {
                input.Type(stroke);
                continue;
            }
            var modifier = stroke[0] == '+' ? Key.LeftShift : stroke[0] == '^' ? Key.LeftCtrl : Key.None;
            // The modifier must be down before the key and go up after it, or the key would count
            // as pressed alone.
            input.Hold(modifier);
            input.Hold(key);
            input.Release(key);
            input.Release(modifier);
        }
        _screen.World.Tick();
    }
}
