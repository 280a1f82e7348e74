/*
 * Checks a toggle and a row of tabs by tapping them in a UiBench and listening to their change
 * events. Both tests collect the events in a list, so a change that is reported twice or not at
 * all shows up there.
 */
namespace Tidemark.Game.Tests;

public sealed class SwitchTests
{
    [Fact]
    public void ASwitchMovesItsKnobAndSoundsFromItsSecondChangeOn()
    {
        using var screen = new UiBench("""
            /Screen:
              Canvas:
              /Music: { Box: { size: 150 72 }, LoomToggle: { switch: /Knob, back: /Ground, onPosition: 39 0 0, offPosition: -39 0 0 }, /Ground: { Image: }, /Knob: { Box: { anchor: Center, size: 60 60 }, Image: } }
            """);
        var (toggle, knob) = (screen.Get<LoomToggle>("Screen/Music"), screen.Scene.Find("Screen/Music/Knob")!.Transform);
        var heard = new List<bool>();
        toggle.OnValueChanged += heard.Add;
        // The first value is reported like a change, as the list below shows, but the knob jumps
        // to its place and no sound is played.
        toggle.InitWith(true);
        Assert.Equal(39, knob.LocalPosition.X);
        Assert.Empty(screen.Sounds.Names);

        screen.World.Clock.Pause(this);
        screen.Tap(toggle);
        // One tap later the knob has left 39 but may still be on its way; it moves although the
        // clock is paused.
        Assert.InRange(knob.LocalPosition.X, -39, 38);
        screen.Run(0.5f);
        Assert.Equal(-39, knob.LocalPosition.X);
        Assert.Equal([true, false], heard);
        Assert.Equal("Switch", screen.Sounds.Names[^1]);
    }

    [Fact]
    public void OneTabIsChosenAtATime()
    {
        using var screen = new UiBench("""
            /Screen:
              Canvas:
              TabsControl: { tabs: /Tabs/*, pages: /Pages/* }
              /Tabs: { Column:, /One: { Box: { size: 200 90 }, TabButton: }, /Two: { Box: { size: 200 90 }, TabButton: }, /Three: { Box: { size: 200 90 }, TabButton: } }
              /Pages: { /One: { TabPage: }, /Two: { active: false, TabPage: }, /Three: { active: false, TabPage: } }
            """);
        var control = screen.Get<TabsControl>("Screen");
        var changes = new List<int>();
        control.SelectionChanged += changes.Add;
        // No tab is chosen at first, although page One is already seen.
        Assert.Equal(-1, control.SelectedIdx);

        screen.Tap(screen.Get<TabButton>("Screen/Tabs/Two"));
        screen.Tap(screen.Get<TabButton>("Screen/Tabs/Two"));
        var three = screen.Get<TabButton>("Screen/Tabs/Three");
        three.IsLocked = true;
        screen.Tap(three);
        // Indices begin at 0, so Two is 1. Its second tap changes nothing, and neither does the
        // tap on the locked tab.
        Assert.Equal([1], changes);
        Assert.True(screen.Scene.Find("Screen/Pages/Two")!.IsActive);

        // The lock only keeps off taps; code may still choose the tab.
        control.SelectedIdx = 2;
        Assert.Equal([1, 2], changes);
        Assert.False(screen.Scene.Find("Screen/Pages/Two")!.IsActive);
        Assert.True(three.IsSelected);
    }
}
