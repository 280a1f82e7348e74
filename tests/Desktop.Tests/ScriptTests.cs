using System.Numerics;
using Tidemark.Desktop.Play;

namespace Tidemark.Desktop.Tests;

public sealed class ScriptTests : IDisposable
{
    private readonly string _file = Path.GetTempFileName();

    [Fact]
    public void AScriptReadsAsItIsWritten()
    {
        var steps = Read("""
            # to the shore
            hold Up+Left 0.5
            tap 540 1200     # the card
            hold Ctrl+D 0.1
            scroll down 2

            picture my shore.png
            quit
            """);

        var hold = Assert.IsType<ScriptStep.Hold>(steps[0]);
        Assert.Equal([Key.Up, Key.Left], hold.Keys);
        Assert.Equal(30, hold.Ticks);
        Assert.Equal(new Vector2(540, 1200), Assert.IsType<ScriptStep.Drag>(steps[1]).From);
        Assert.Equal([Key.LeftCtrl, Key.D], Assert.IsType<ScriptStep.Hold>(steps[2]).Keys);
        Assert.Equal(new ScriptStep.Scroll(new Vector2(0, -2)), steps[3]);
        Assert.Equal(new ScriptStep.Picture("my shore.png"), steps[4]);
        Assert.Equal(new ScriptStep.Quit(), steps[5]);
    }

    [Fact]
    public void ANumberIsTheKeyOfThatDigit() =>
        Assert.Equal([Key.Digit1], Assert.IsType<ScriptStep.Hold>(Assert.Single(Read("hold 1 0.1"))).Keys);

    [Fact]
    public void AllMistakesComeAtOnceWithTheirLines()
    {
        var mistake = Assert.Throws<FormatException>(() => Read("wait 1\nhodl Up 2\nhold Upp 2\ntap 5"));

        Assert.Contains("(2): There is no step 'hodl'. Did you mean 'hold'?", mistake.Message);
        Assert.Contains("(3): 'hold Upp 2' is not understood. There is no key 'Upp'. Did you mean 'Up'? Write it as: hold Up 2", mistake.Message);
        Assert.Contains("(4): 'tap 5'", mistake.Message);
    }

    [Fact]
    public void WhoTypesIsAnsweredOnceHisLineWasPlayed()
    {
        var answers = new StringWriter();

        using var steps = InputScript.Follow(new StringReader("wait 1\nhodl Up 2\nquit"), answers).GetEnumerator();

        Assert.True(steps.MoveNext());
        Assert.Empty(answers.ToString());
        Assert.True(steps.MoveNext());
        Assert.Equal(new ScriptStep.Quit(), steps.Current);
        Assert.StartsWith($"done: wait 1{Environment.NewLine}There is no step 'hodl'.", answers.ToString());
    }

    public void Dispose() => File.Delete(_file);

    private IReadOnlyList<ScriptStep> Read(string text)
    {
        File.WriteAllText(_file, text);
        return InputScript.Read(_file);
    }
}
