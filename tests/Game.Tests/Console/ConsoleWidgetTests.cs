/*
 * Checks the console's widgets: number fields, vectors, dropdowns, rows, spaces, sliders, and the
 * keys that lead from one to the next. Most tests put one widget on a ConsoleBench, send it clicks
 * and key strokes, and compare its value with what it shows. Handlers that count or collect their
 * calls separate changes made by the user, which are told, from values set by code, which the
 * number field and the dropdown keep silent about.
 */
using System.Globalization;
using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class ConsoleWidgetTests
{
    /// <summary>
    /// A comma counts as the decimal point. A second point, letters and the minus sign are dropped,
    /// so "1.5.2x" gives 1.52 and "-7" gives 7. An empty field counts as 0.
    /// </summary>
    [Theory]
    [InlineData("1.05", 1.05f)]
    [InlineData("0.05", 0.05f)]
    [InlineData("1,5", 1.5f)]
    [InlineData("1.5.2x", 1.52f)]
    [InlineData("-7", 7)]
    [InlineData("", 0)]
    public void ANumberMayBeWrittenAsItComes(string typed, float value)
    {
        using var bench = ConsoleBench.With(static page => page.AddFloatProperty("Speed"), out var field);
        var ends = 0;
        // Starting from 3 shows that an emptied field really turns to 0 instead of keeping its old
        // value.
        field.SetValue(3).AddEndEditHandler(_ => ends++);
        bench.Write(field, typed);
        // With no text to type, Write only selects what is there, so Delete has to empty the
        // field.
        if (typed.Length == 0)
            bench.Strike(Key.Delete);
        // Typing alone does not end the edit; only Enter below calls the handler.
        Assert.Equal(0, ends);
        bench.Strike(Key.Enter);
        Assert.Equal(value, field.Value);
        Assert.Equal(value.ToString(CultureInfo.CurrentCulture), TextOf(field));
        Assert.Equal(1, ends);
    }

    [Fact]
    public void WhatIsNoNumberLeavesTheLastOne()
    {
        using var bench = ConsoleBench.With(static page => page.AddIntInputField(), out var field);
        var changes = 0;
        field.AddValueChangedHandler(_ => changes++);
        bench.Write(field, "9999999999");
        // Ten nines would overflow an int. The field takes nine digits, each a change of its own
        // (9, 99, 999 and so on), and the tenth changes nothing.
        Assert.Equal((999_999_999, 9), (field.Value, changes));
        bench.Strike(Key.Enter);
        Assert.Equal("999999999", TextOf(field));
        field.Value = 5;
        // Setting the value by code does not call the handler, so the count stays at 9.
        Assert.Equal(9, changes);
    }

    [Fact]
    public void AVectorTellsOfEachOfItsNumbers()
    {
        using var bench = ConsoleBench.With(static page => page.AddVector3Property("Place"), out var field);
        var told = new List<Vector3>();
        field.SetValue(new Vector3(1, 2, 3)).AddValueChangedHandler(changed => told.Add(changed.Value));
        // The second field holds Y. One typed digit must give one call that carries the whole
        // vector, with X and Z untouched.
        var second = field.RectTransform.SceneObject.GetComponentsInChildren<InputFieldView>()[1];
        bench.Write(second, "7");
        Assert.Equal(new Vector3(1, 7, 3), Assert.Single(told));
    }

    [Fact]
    public void OnlyWhoPicksFromAListIsTold()
    {
        using var bench = ConsoleBench.With(static page => page.AddIntDropdown().AddItem(5).AddItem(7, "seven"), out var list);
        var told = new List<int>();
        list.AddValueChangedHandler(changed => told.Add(changed.Value));
        Assert.False(list.HasValue);
        Assert.Equal("<none>", CaptionOf(list));
        list.Value = 7;
        Assert.Equal("seven", CaptionOf(list));
        // A value that is not in the list clears the selection without an exception, whereas an
        // index outside 0 and 1 throws.
        list.Value = 8;
        Assert.False(list.HasValue);
        Assert.Throws<ArgumentOutOfRangeException>(() => list.SelectedItemIndex = 2);

        bench.World.Ui.Click(list.RectTransform);
        var five = list.RectTransform.SceneObject.Find("List")!.GetComponentsInChildren<Button>().Find(item => item.GetComponentInChildren<Text>()!.Value == "5")!;
        bench.World.Ui.Click(five);
        // Only the click is told; the 7 and 8 set by code above are missing from the list.
        Assert.Equal([5], told);

        // An empty list has no selection, and then even index 0 is out of range.
        list.Items = [];
        Assert.False(list.HasValue);
        Assert.Throws<ArgumentOutOfRangeException>(() => list.SelectedItemIndex = 0);
    }

    [Fact]
    public void AListOfAnEnumerationFillsItselfWithTheNegativeOnesLast()
    {
        using var bench = ConsoleBench.With(static page => page.AddEnumDropdown<ResourceType>(), out var list);
        Assert.Equal(ResourceType.None, list.Items[^1].Value);
        // A list of an enumeration starts with its first item selected, unlike the plain list,
        // which starts with none.
        Assert.Equal(0, list.SelectedItemIndex);
    }

    [Fact]
    public void ARowFadesWhileNothingInItCanBeUsed()
    {
        ConsolePropertyLayout? row = null;
        using var bench = ConsoleBench.With(page => (row = page.AddPropertyLayout("Save")).AddButton("Do"), out var button);
        var clicks = 0;
        button.AddClickHandler(_ => clicks++);
        button.Interactable = false;
        // The row follows its widgets only when the world ticks, so the title's colour is read
        // after a tick, here and below.
        bench.World.Tick();
        Assert.Equal(0.3f, row!.Title.RectTransform.SceneObject.GetComponent<Text>()!.Color.A, 0.01f);
        bench.World.Ui.Click(button);
        // The click on the disabled button must be swallowed, not kept for later: the count is 1,
        // not 2, at the end.
        Assert.Equal(0, clicks);
        button.Interactable = true;
        bench.World.Tick();
        Assert.Equal(1, row.Title.RectTransform.SceneObject.GetComponent<Text>()!.Color.A);
        bench.World.Ui.Click(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void ThingsThatKeepOthersApartStandUprightInARow()
    {
        using var bench = ConsoleBench.With(static page => page.AddHorizontalLayout(), out var row);
        var (space, slider) = (row.AddSpace(-5), row.AddIntSlider().SetValueViewWidth(120));
        var line = row.AddHorizontalSplitter().RectTransform.SceneObject.GetComponent<SplitterView>()!;
        // A negative space falls back to 10, and -1 means no wish along that axis. In a row the
        // space has a width only; turned horizontal below, it has a height only, and a space of 0
        // is kept as given.
        Assert.Equal((10, -1), (space.PreferredWidth, space.PreferredHeight));
        (space.Space, space.Orientation) = (0, LayoutOrientation.Horizontal);
        Assert.Equal((-1, 0), (space.PreferredWidth, space.PreferredHeight));
        var width = line.PreferredHeight;
        line.Orientation = LayoutOrientation.Vertical;
        // Turning the splitter moves its thickness from the height to the width.
        Assert.Equal((width, -1), (line.PreferredWidth, line.PreferredHeight));

        bench.World.Ui.LayoutAll();
        var bar = slider.RectTransform.SceneObject.GetComponentInChildren<Slider>()!.GetComponent<Box>()!;
        var shortened = bar.Rect.Width;
        slider.SetValueViewVisible(false);
        bench.World.Ui.LayoutAll();
        // The hidden value view was set to a width of 120, and the bar must gain just that.
        Assert.Equal(120, bar.Rect.Width - shortened, 0.1f);
    }

    [Fact]
    public void KeysReachEveryTool()
    {
        var pressed = 0;
        // The designer callback fills these while the bench is constructed, so they are null until
        // then.
        var (toggle, slider, field) = (default(ConsoleToggle), default(IntSlider), default(IntInputField));
        using var bench = new ConsoleBench(designer =>
        {
            var window = designer.AddPage("", scrollable: true).AddWindow("");
            toggle = window.AddToggleProperty("On");
            slider = window.AddIntSliderProperty("Many").SetMaxValue(10);
            var row = window.AddHorizontalLayout();
            field = row.AddIntInputField();
            row.AddButton("Add").AddClickHandler(_ => pressed += field.Value);
        });
        // The toolbar with its three switches and the way out come first.
        while (bench.World.Find<ConsoleFocus>()!.GetComponentsInChildren<Image>().Find(rim => rim.SceneObject.Path.EndsWith("ConsoleToggle/Rim/Top", StringComparison.Ordinal)) is null)
            bench.Strike(Key.Tab);
        bench.Strike(Key.Space);
        Assert.True(toggle!.Value);
        bench.Strike(Key.Tab);
        bench.Strike(Key.Right);
        // Each stroke of Right moves the slider by one.
        bench.Strike(Key.Right);
        Assert.Equal(2, slider!.Value);
        bench.Strike(Key.Tab);
        // No click is needed before typing, as Tab has already put the focus into the field.
        bench.World.Input.Type("12");
        bench.World.Tick();
        bench.Strike(Key.Enter);
        // A single Enter both ends the edit and presses the Add button beside the field, whose
        // handler must see the new value: 0 + 12 = 12.
        Assert.Equal((12, 12), (field!.Value, pressed));
        bench.Strike(Key.Escape);
        bench.Strike(Key.Escape);
        Assert.False(bench.Console.IsOpen);
    }

    private static string TextOf(IConsoleWidget field) => field.RectTransform.SceneObject.GetComponent<InputField>()!.Value;
    private static string CaptionOf(IConsoleWidget list) => list.RectTransform.SceneObject.Find("Caption")!.GetComponent<Text>()!.Value;
}
