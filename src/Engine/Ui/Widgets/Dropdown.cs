using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A button that shows one of several options and opens a list of all.</summary>
public class Dropdown : Button
{
    [Authored] private Text? _caption;
    [Authored] private SceneObject _list = null!;
    [Authored] private Button _item = null!;
    [Authored] private List<string> _options = [];
    [Authored] private int _value;

    private readonly List<Button> _items = [];
    private SceneObject? _surroundings;
    private float? _highest;

    /// <summary>Called when the value has changed, by the player or by code.</summary>
    public event Action<int>? Changed;

    /// <summary>After a change of the options, call <see cref="Refresh"/>.</summary>
    public List<string> Options { get => _options; set => _options = value; }

    /// <summary>The number of the option, from 0; -1 for none.</summary>
    public int Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, -1, _options.Count - 1);
            if (_value == value)
                return;
            _value = value;
            Refresh();
            Changed?.Invoke(value);
        }
    }

    public bool IsOpen => _surroundings is { IsActive: true };

    /// <summary>Shows the present option.</summary>
    public void Refresh()
    {
        if (_caption is not null)
            _caption.Value = _value >= 0 && _value < _options.Count ? _options[_value] : "";
    }

    public void Open()
    {
        if (IsOpen || _options.Count == 0)
            return;
        // The surroundings are made once and kept. If their canvas were newer than that of the list, it would be drawn over the list.
        _surroundings ??= CreateSurroundings();
        _surroundings.SetActive(true);
        Raise(_surroundings);
        Raise(_list);
        _item.SceneObject.SetActive(false);
        for (var i = 0; i < _options.Count; i++)
            AddItem(i);
        _list.SetActive(true);
        World.Ui.LayoutAll();
        if (_list.GetComponentInChildren<ScrollView>() is not { } view)
            return;
        // The list is no higher than its options need.
        var box = Box.Of(_list);
        _highest ??= box.Size.Y;
        box.Size = box.Size with { Y = MathF.Min(_highest.Value, view.Content.Rect.Height) };
        KeepInside(box);
        if (_value >= 0)
            view.Show(Box.Of(_items[_value].SceneObject));
    }

    public void Close()
    {
        if (!IsOpen)
            return;
        _surroundings!.SetActive(false);
        _list.SetActive(false);
        foreach (var item in _items)
            World.Destroy(item.SceneObject);
        _items.Clear();
    }

    protected override void Click()
    {
        base.Click();
        if (IsOpen)
            Close();
        else
            Open();
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        _list.SetActive(false);
        Refresh();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    protected internal override void OnDestroyed() => World.Destroy(_surroundings);

    /// <summary>Makes an area around the list. A click there closes the list.</summary>
    private SceneObject CreateSurroundings()
    {
        var surroundings = World.CreateObject("Beside the list", Canvas.Above(Transform)!.Outermost.Transform);
        surroundings.AddComponent<HitArea>();
        surroundings.AddComponent<Button>().Clicked += Close;
        return surroundings;
    }

    private void AddItem(int option)
    {
        var item = World.Instantiate(_item, _item.Transform.Parent);
        item.SceneObject.SetActive(true);
        if (item.GetComponentInChildren<Text>(includeInactive: true) is { } label)
            label.Value = _options[option];
        item.Clicked += () =>
        {
            Close();
            Value = option;
        };
        _items.Add(item);
    }

    /// <summary>If the list reaches below the window's lower edge, moves the list up to that edge.</summary>
    private void KeepInside(Box list)
    {
        var window = Canvas.Above(Transform)!.Outermost.Transform;
        var (bottom, edge) = (window.InverseTransformPoint(list.Transform.TransformPoint(new Vector3(list.Rect.Min, 0))), Box.Of(window.SceneObject).Rect.Min);
        if (bottom.Y < edge.Y)
            list.Transform.Position += window.TransformPoint(new Vector3(0, edge.Y - bottom.Y, 0)) - window.Position;
    }

    /// <summary>Draws an object over the rest of the canvas <see cref="Around"/>.</summary>
    private void Raise(SceneObject place)
    {
        var canvas = place.GetComponent<Canvas>() ?? place.AddComponent<Canvas>();
        (canvas.SortingLayer, canvas.Order, canvas.HasOwnOrder, canvas.StandsOut) = (Around.SortingLayer, Around.Order, true, true);
    }

    /// <summary>The nearest canvas around the dropdown that has its own order, or the outermost one.</summary>
    private Canvas Around
    {
        get
        {
            var canvas = Canvas.Above(Transform)!;
            while (!canvas.HasOwnOrder && canvas.Transform.Parent is { } above && Canvas.Above(above) is { } outer)
                canvas = outer;
            return canvas;
        }
    }
}
