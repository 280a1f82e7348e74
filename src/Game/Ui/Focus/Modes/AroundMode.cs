using System.Numerics;

namespace Tidemark.Game;

/// <summary>Tab goes through the buttons around the hero, and back to him. The game stands still meanwhile, so that nobody attacks him.</summary>
internal sealed class AroundMode : FocusMode, IBackButtonHandler
{
    private int _steps;                                 // how often Tab was pressed in this mode
    private bool _isPressing;

    public AroundMode() : base(World.Clock)
    {
        World.Clock.Pause(this);
        UserInputService.Instance?.AddBackButtonHandler(this);
        // If a button has news, the frame begins there, and not where it was last.
        Focus.Clear();
    }

    public override Component? Named => Focus.Widget;

    public void OnBackButtonPressed(IBackButtonPressedEventArgs args) => End();

    public override void End()
    {
        World.Clock.Resume(this);
        UserInputService.Instance?.RemoveBackButtonHandler(this);
    }

    public override FocusMode? Take(FocusKeys keys)
    {
        // A player who takes the mouse wants to play on, and would not see why the game stands still.
        if (!keys.AreInUse)
            return null;
        Focus.Follow(null);
        var next = base.Take(keys);
        if (!_isPressing || !keys.IsReleased)
            return next;
        // The button has been pressed, so the game goes on.
        Focus.Release();
        return null;
    }

    protected override FocusMode? Go(Vector2 way, bool isHeld)
    {
        var from = Focus.Widget;
        Focus.Move(way, isHeld);
        return isHeld && Focus.Widget == from ? null : this;
    }

    protected override FocusMode? Press()
    {
        _isPressing = Focus.Widget.IsAlive();
        Focus.Press();
        return this;
    }

    /// <summary>Goes to the next button around the hero. After the last one the keys lead the hero again.</summary>
    protected override FocusMode? Next()
    {
        var widgets = Focus.Widgets.OrderBy(FindBearing).ToList();
        if (widgets.Count == 0)
            return null;
        Focus.Choose(widgets[(widgets.IndexOf(Focus.Widget!) + 1) % widgets.Count]);
        return ++_steps < widgets.Count ? this : null;
    }

    protected override FocusMode? Back() => null;

    private static float FindBearing(Component widget)
    {
        var way = UiFocus.PlaceOf(widget).Center - World.Platform.Window.Size / 2;
        return MathF.Atan2(way.Y, way.X);
    }
}
