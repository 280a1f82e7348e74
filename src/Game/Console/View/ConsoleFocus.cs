namespace Tidemark.Game;

/// <summary>Lets keys use the console: Tab goes from tool to tool, Space uses a tool, and arrow keys change its value.</summary>
public sealed class ConsoleFocus : Component
{
    private const int SliderSteps = 20;

    [Authored] private Box _rim = null!;

    private readonly List<Component> _tools = [];
    private Component? _focused;

    private ConsoleDashboard Dashboard => field ??= SceneObject.GetRequiredComponent<ConsoleDashboard>();

    protected override void OnEnabled() => Focus(null);

    protected override void OnUpdate()
    {
        for (var i = 0; i < World.Input.Strokes.Length && Dashboard.IsOpen; i++)
            Take(World.Input.Strokes[i]);
    }

    // After a click into a field, Tab goes on from there.
    protected override void OnLateUpdate()
    {
        var edited = World.Ui.Edited is { } field && field.GetComponentInParent<ConsoleDashboard>() is not null ? field : null;
        if (edited != _focused && (edited is not null || _focused is InputField))
            Focus(edited);
    }

    private void Take(TextStroke stroke)
    {
        var isWriting = _focused is InputField;
        switch (stroke.Key)
        {
            case Key.Escape when !Leave():
                Dashboard.CloseConsole();
                break;
            case Key.PageUp or Key.PageDown:
                Dashboard.TurnPage(stroke.Key == Key.PageUp ? -1 : 1);
                Focus(null);
                break;
            case Key.Tab:
                Step(stroke.HasShift ? -1 : 1);
                break;
            case Key.Enter or Key.NumpadEnter when isWriting:
                Step(1);
                Use();
                break;
            case Key.Space or Key.Enter or Key.NumpadEnter when !isWriting:
                Use();
                break;
            case Key.Left or Key.Right or Key.Up or Key.Down when !isWriting:
                Change(stroke.Key is Key.Right or Key.Down ? 1 : -1);
                break;
        }
    }

    /// <summary>Closes an open dropdown or the details of a log message. If neither is open, takes the focus from the present tool.</summary>
    /// <returns>False if there was nothing to do. Then Escape closes the console.</returns>
    private bool Leave()
    {
        if (Dashboard.GetComponentsInChildren<Dropdown>().Find(list => list.IsOpen) is { } open)
        {
            open.Close();
            return true;
        }
        if ((Dashboard.SelectedPage as EngineLogConsolePage)?.HideDetails() == true)
            return true;
        if (!_focused.IsAlive())
            return false;
        Focus(null);
        return true;
    }

    private void Step(int by)
    {
        FindTools();
        if (_tools.Count == 0)
            return;
        var at = _focused is null ? -1 : _tools.IndexOf(_focused);
        Focus(_tools[at < 0 ? by > 0 ? 0 : ^1 : (at + by + _tools.Count) % _tools.Count]);
    }

    private void Use()
    {
        switch (_focused)
        {
            case ConsoleToggle toggle:
                toggle.Switch();
                break;
            case Dropdown { IsOpen: true } list:
                list.Close();
                break;
            case Dropdown list:
                list.Open();
                break;
            case LoomButton button:
                button.Tap();
                break;
        }
    }

    private void Change(int by)
    {
        switch (_focused)
        {
            case Slider { IsInteractable: true } slider:
                slider.Value += by * (slider.IsWhole ? 1 : (slider.Max - slider.Min) / SliderSteps);
                break;
            case Dropdown { CanBeUsed: true, Options.Count: > 0 } list:
                list.Value = Math.Clamp(list.Value + by, 0, list.Options.Count - 1);
                break;
        }
    }

    private void Focus(Component? tool)
    {
        if (_focused != tool)
            (_focused as InputField)?.EndEditing();
        _focused = tool;
        _rim.SceneObject.SetActive(tool is not null);
        _rim.Transform.SetParent(tool?.Transform ?? Transform, keepWorldPlacement: false);
        if (tool is null)
            return;
        tool.SceneObject.GetComponentInParent<NestedScrollRect>()?.Show(tool.GetComponent<Box>()!);
        (tool as InputField)?.Edit();
    }

    /// <summary>Finds the tools that can be used now, in reading order.</summary>
    private void FindTools()
    {
        _tools.Clear();
        foreach (var tool in Dashboard.GetComponentsInChildren<IPointerHandler>())
        {
            if (tool is ConsoleToggle or LoomButton or Dropdown or Slider or InputField && IsSeen((Component)tool))
                _tools.Add((Component)tool);
        }
    }

    private bool IsSeen(Component tool)
    {
        if (tool is Button { CanBeUsed: false } or ConsoleToggle { InteractableInHierarhy: false } or InputField { IsInteractable: false } or Slider { IsInteractable: false })
            return false;
        return tool.GetComponentInParent<IConsolePage>() is not { } page || page == Dashboard.SelectedPage;
    }
}
