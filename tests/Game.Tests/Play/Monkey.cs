using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Does whatever comes to his mind with keys, mouse, fingers, the window and the clock. The same seed makes the same mischief.</summary>
/// <param name="tick">Moves the world on.</param>
internal sealed class Monkey(PlayedLevel level, int seed, Action<World> tick)
{
    private const int Pointers = 3;                         // the mouse and two fingers

    private static readonly Key[] UsefulKeys = [Key.Up, Key.Down, Key.Left, Key.Right, Key.W, Key.A, Key.S, Key.D, Key.Space, Key.Enter, Key.Escape, Key.Backspace];
    private static readonly string[] Words = ["a", " ", "Tortuga", "宝岛", "جزيرة", "🏝️", "<color=red>", "</b>", "{9}", "\n", "e\u0301", new('W', 300)];
    private static readonly Vector2[] OddSizes = [new(1, 1), new(16, 2000), new(3000, 12), new(320, 320), new(7680, 4320)];

    private readonly Random _chance = new(seed);

    private World World => level.World;
    private InputSystem Input => World.Input;
    private HeadlessWindow Window => (HeadlessWindow)World.Platform.Window;
    private Vector2 Anywhere => new Vector2(_chance.NextSingle(), _chance.NextSingle()) * Window.Size;
    private Vector2 AnyWay => new(2 * _chance.NextSingle() - 1, 2 * _chance.NextSingle() - 1);

    public void Play(float seconds)
    {
        (int Weight, Action Do)[] pranks =
        [
            (20, TapButton), (4, TapTwoButtons), (6, () => Tap(Anywhere)), (10, Pull), (8, LetGo), (12, StrikeKey), (5, Write), (2, Scroll), (2, TiltStick),
            (8, Resize), (4, SwitchLanguage), (1, Minimise), (1, LookAway), (1, SetClock),
        ];
        var hat = pranks.SelectMany(prank => Enumerable.Repeat(prank.Do, prank.Weight)).ToArray();
        for (var end = World.Clock.UnscaledTime + seconds; World.Clock.UnscaledTime < end;)
        {
            Pick(hat)();
            // Half of what he does comes faster than any animation.
            Wait(_chance.Next(2) == 0 ? _chance.Next(3) : _chance.Next(40));
        }
    }

    /// <summary>Lets go of everything, and leaves a window in which one can play.</summary>
    public void Leave()
    {
        Input.ReleaseAll();
        Window.Size = Pick<Vector2>([new(1280, 720), new(1080, 1920), new(2560, 1080), new(800, 800)]);
        Wait(1);
    }

    private T Pick<T>(IReadOnlyList<T> things) => things[_chance.Next(things.Count)];

    private void Wait(int ticks)
    {
        for (; ticks > 0; ticks--)
            tick(World);
    }

    /// <summary>The middle of something that takes clicks, mostly on the screen in front.</summary>
    private Vector2 FindButton()
    {
        var all = World.FindAll<IPointerClick>().Cast<Component>().Where(button => button.GetComponent<Box>() is not null).ToList();
        if (_chance.Next(4) > 0 && UIScreenLayout.Screens is [.., var front])
            all.RemoveAll(button => button.GetComponentInParent<IUIScreen>() != front);
        return all.Count > 0 ? PlaceOf(Pick(all)) : Anywhere;
    }

    private Vector2 PlaceOf(Component widget)
    {
        var box = widget.GetComponent<Box>()!;
        return box.GetComponentInParent<Canvas>()?.GetScreenPoint(box.Transform.TransformPoint(new Vector3(box.Rect.Center, 0))) ?? Anywhere;
    }

    private void TapButton() => Tap(FindButton());

    private void Tap(Vector2 place)
    {
        var pointer = _chance.Next(Pointers);
        for (var taps = Pick([1, 1, 1, 2, 2, 5]); taps > 0; taps--)
        {
            Input.PressPointer(pointer, place);
            Wait(_chance.Next(4));
            Input.ReleasePointer(pointer, place);
            Wait(_chance.Next(6));
        }
    }

    private void TapTwoButtons()
    {
        var (first, second) = (FindButton(), FindButton());
        Input.PressPointer(1, first);
        Input.PressPointer(2, second);
        Wait(_chance.Next(4));
        Input.ReleasePointer(1, first);
        Wait(_chance.Next(2));
        Input.ReleasePointer(2, second);
    }

    /// <summary>Presses a pointer and drags it. It may stay down while the monkey does other things.</summary>
    private void Pull()
    {
        var (pointer, place, way) = (_chance.Next(Pointers), Anywhere, AnyWay * Window.Size / 20);
        Input.PressPointer(pointer, place);
        for (var steps = _chance.Next(1, 12); steps > 0; steps--)
        {
            Input.MovePointer(pointer, place += way);
            Wait(1);
        }
    }

    private void LetGo()
    {
        Input.ReleasePointer(_chance.Next(Pointers), Anywhere);
        foreach (var key in Enum.GetValues<Key>().Where(key => Input.IsDown(key) && _chance.Next(3) > 0))
            Input.Release(key);
    }

    private void StrikeKey()
    {
        var key = _chance.Next(4) > 0 ? Pick(UsefulKeys) : Pick(Enum.GetValues<Key>()[1..]);
        Input.Hold(key);
        if (_chance.Next(2) == 0)
            Input.Release(key);
    }

    private void Write()
    {
        if (World.Find<InputField>() is { } field)
            Tap(PlaceOf(field));
        Input.Type(Pick(Words));
        StrikeKey();
    }

    private void Scroll() => Input.Scroll(AnyWay * 10, Anywhere);
    private void TiltStick() => Input.TiltStick(0, _chance.Next(2) == 0 ? AnyWay : Vector2.Zero);
    private void Resize() => Window.Size = _chance.Next(4) == 0 ? Pick(OddSizes) : new Vector2(_chance.Next(300, 2600), _chance.Next(300, 2000));
    private void SwitchLanguage() => LocalizationService.Instance.SetCurrentCulture(Pick([.. LocalizationService.Instance.GetSupportedCultures()]));

    private void Minimise()
    {
        LookAway();
        World.ReportPause(true);
        World.Clock.SkipCalendar(TimeSpan.FromSeconds(_chance.Next(600)));
        World.ReportPause(false);
    }

    private void LookAway()
    {
        Input.ReleaseAll();
        World.ReportFocus(false);
        Wait(_chance.Next(10));
        World.ReportFocus(true);
    }

    private void SetClock() => World.Clock.SkipCalendar(TimeSpan.FromHours(Pick([0.01, 1, 25, 24 * 400]) * Pick([-1, 1])));
}
