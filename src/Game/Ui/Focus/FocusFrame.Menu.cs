using System.Numerics;

namespace Tidemark.Game;

// The buttons around the hero: Tab goes through them, and back to him.
public sealed partial class FocusFrame
{
    private bool _isInMenu;
    private int _menuSteps;                             // by which the menu key has gone on since it led there

    /// <summary>They go through the buttons around the hero.</summary>
    public static bool IsInMenu => World.Current.State<Holder>().Frame is { _isInMenu: true };

    /// <summary>Escape leads from the buttons back to the hero.</summary>
    public void OnBackButtonPressed(IBackButtonPressedEventArgs args) => ShowMenu(false);

    /// <summary>Out of a slider keys lead up and down only, so from there it is the slider's own button, and then the main one.</summary>
    private static Component? FindNext()
    {
        var isSlider = Focus.Widget is Slider;
        if (isSlider && Focus.FindBeside(Vector2.UnitX) is { } own)
            return own;
        if ((isSlider || Focus.FindBeside(-Vector2.UnitX) is Slider) && Focus.Find(FocusRole.Main) is { } main)
            return main;
        // The buttons in play stand around the hero, so it goes around him.
        var widgets = (IsInMenu ? Focus.Widgets.OrderBy(FindBearing) : Focus.Widgets).ToList();
        return widgets.ElementAtOrDefault((widgets.IndexOf(Focus.Widget!) + 1) % Math.Max(widgets.Count, 1));
    }

    private static float FindBearing(Component widget)
    {
        var way = UiFocus.PlaceOf(widget).Center - World.Current.Platform.Window.Size / 2;
        return MathF.Atan2(way.Y, way.X);
    }

    /// <summary>Goes to the buttons around the hero, or back to him. Nobody attacks him meanwhile.</summary>
    private void ShowMenu(bool isShown)
    {
        if (_isInMenu == isShown)
            return;
        _isInMenu = isShown;
        if (!isShown)
        {
            World.Clock.Resume(this);
            UserInputService.Instance?.RemoveBackButtonHandler(this);
            return;
        }
        World.Clock.Pause(this);
        UserInputService.Instance?.AddBackButtonHandler(this);
        _menuSteps = 0;
        // Since he was here last, something new may have come.
        Focus.Forget();
    }

    /// <summary>Who holds on where no button is left means the hero.</summary>
    private void Move(Vector2 way, bool isHeld)
    {
        var from = Focus.Widget;
        Focus.Move(way, isHeld);
        if (_isInMenu && isHeld && Focus.Widget == from)
            ShowMenu(false);
    }

    /// <summary>Goes to the next of the buttons around the hero. Behind the last one it is his turn again, and then that of the first.</summary>
    private bool GoOnInMenu()
    {
        if (FindNext() is not { } next)
            return false;
        Focus.Choose(next);
        return ++_menuSteps < Focus.Widgets.Count();
    }
}
