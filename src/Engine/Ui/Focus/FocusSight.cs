using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Finds the widgets that a finger could reach, perhaps after scrolling.</summary>
internal sealed class FocusSight(World world)
{
    /// <summary>A widget that covers more than this part of the window counts as the ground behind the others.</summary>
    private const float GroundShare = 0.5f;

    // Where a press on a widget is tried, as parts of its size. Its middle may be covered.
    private static readonly Vector2[] Points = [new(0.5f), new(0.25f, 0.5f), new(0.75f, 0.5f), new(0.5f, 0.2f), new(0.5f, 0.8f), new(0.08f, 0.5f), new(0.92f, 0.5f), new(0.1f, 0.1f), new(0.9f, 0.9f)];

    private readonly List<FocusSpot> _spots = [];

    /// <summary>The widgets in reach, those of the front canvas first. The next call fills the same list again.</summary>
    /// <param name="page">The page in front; null if there is none. Behind the page, widgets of other scenes are out of reach.</param>
    public IReadOnlyList<FocusSpot> Look(SceneObject? page)
    {
        world.Ui.LayoutAll();
        _spots.Clear();
        var window = page is { IsActiveInHierarchy: true } && !page.TryGetComponent<Canvas>(out _) ? page.Transform : null;
        var isBehind = false;
        for (var i = world.Ui.Canvases.Count - 1; i >= 0; i--)
        {
            var canvas = world.Ui.Canvases[i];
            if (isBehind && canvas.SceneObject.Scene != page!.Scene)
                continue;
            isBehind |= page is not null && canvas.SceneObject == page;
            foreach (var box in canvas.Boxes)
            {
                if ((window is null || UiSystem.IsAtOrBelow(box.Transform, window)) && FindWidget(box.SceneObject) is { } widget && CanBeReached(widget))
                    _spots.Add(new FocusSpot(widget, PlaceOf(widget), IsGround(widget), ViewAround(widget)));
            }
        }
        return _spots;
    }

    /// <summary>The part of the screen that a widget covers, in pixels. A widget with a <see cref="FocusPlace"/> counts as large as its card.</summary>
    public static Rect PlaceOf(Component widget) => PlaceOf(widget.SceneObject.TryGetComponent<FocusPlace>(out var place) ? place.Card : Box.Of(widget.SceneObject));

    public static Rect PlaceOf(Box box)
    {
        if (Canvas.Above(box.Transform) is not { } canvas)
            return default;
        Span<Vector3> corners = stackalloc Vector3[4];
        box.GetCorners(corners);
        var (min, max) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        foreach (var corner in corners)
        {
            var seen = canvas.GetScreenPoint(corner);
            (min, max) = (Vector2.Min(min, seen), Vector2.Max(max, seen));
        }
        return new Rect(min, max);
    }

    /// <summary>The part of a widget's place that is not cut off, in pixels. A widget that its list is scrolling to counts as visible already.</summary>
    public static Rect Clip(Rect place, Component widget)
    {
        if (ViewAround(widget) is { } list && list.IsGoingTo(Box.Of(widget.SceneObject)))
            place = FocusPath.MoveInto(list, place);
        for (var level = widget.Transform.Parent; level is not null; level = level.Parent)
        {
            if (level.SceneObject.TryGetComponent<ClipArea>(out var area) && area.IsActiveAndEnabled)
                place = place.Intersect(PlaceOf(Box.Of(level.SceneObject)));
        }
        return place;
    }

    /// <summary>The list around a widget; null if there is none.</summary>
    public static ScrollView? ViewAround(Component widget)
    {
        for (var level = widget.Transform.Parent; level is not null; level = level.Parent)
        {
            if (level.SceneObject.TryGetComponent<ScrollView>(out var view) && view.Enabled)
                return view;
        }
        return null;
    }

    public bool IsGround(Component widget)
    {
        var (size, window) = (PlaceOf(widget).Size, world.Platform.Window.Size);
        return size.X * size.Y > GroundShare * window.X * window.Y;
    }

    /// <summary>Whether a finger could press the widget, perhaps after scrolling to it.</summary>
    public bool CanBeReached(Component widget)
    {
        if (FindPoint(widget) is not null)
            return true;
        if (ViewAround(widget) is not { } view || view.Shows(Box.Of(widget.SceneObject)))
            return false;
        var place = PlaceOf(view);
        foreach (var point in Points)
        {
            if (world.Ui.FindHit(place.Min + point * place.Size, out _) is { } hit && UiSystem.IsAtOrBelow(hit.Transform, view.Transform))
                return true;
        }
        return false;
    }

    /// <summary>A point of the screen at which a press goes to the widget; null while the widget is covered or out of sight.</summary>
    public Vector2? FindPoint(Component widget)
    {
        var place = PlaceOf(Box.Of(widget.SceneObject)).Intersect(new Rect(Vector2.Zero, world.Platform.Window.Size));
        if (ViewAround(widget) is { } view)
            place = place.Intersect(PlaceOf(view.Viewport));
        if (place.Width < 1 || place.Height < 1)
            return null;
        var step = widget is IPointerClick ? PointerStep.Click : PointerStep.Down;
        foreach (var point in Points)
        {
            var at = place.Min + point * place.Size;
            if (world.Ui.FindHit(at, out _) is { } hit && PointerHandlers.Find(hit.SceneObject, step) == widget.SceneObject)
                return at;
        }
        return null;
    }

    /// <summary>Whether a press where two widgets overlap would go to the upper one.</summary>
    public bool LiesOver(in FocusSpot upper, in FocusSpot lower) => upper.Place.Overlaps(lower.Place)
        && world.Ui.FindHit(upper.Place.Intersect(lower.Place).Center, out _) is { } hit && UiSystem.IsAtOrBelow(hit.Transform, upper.Widget.Transform);

    /// <summary>The widget on an object that would react to a press if nothing covered the widget.</summary>
    public static Component? FindWidget(SceneObject place)
    {
        foreach (var component in place.Components)
        {
            var isUsable = component switch
            {
                Button button => button.CanBeUsed,
                Slider slider => slider.IsActiveAndEnabled && slider.IsInteractable && Group.LetsInteract(slider),
                InputField field => field.IsActiveAndEnabled && field.IsInteractable && Group.LetsInteract(field),
                IPointerClick => component.IsActiveAndEnabled && Group.LetsInteract(component),
                _ => false,
            };
            if (isUsable)
                return component;
        }
        return null;
    }
}
