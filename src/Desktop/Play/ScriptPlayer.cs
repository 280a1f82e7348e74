using System.Numerics;
using Tidemark.Desktop.Windows;

namespace Tidemark.Desktop.Play;

/// <summary>Plays a script: the game gets the same input as from a person's keyboard and mouse.</summary>
internal sealed class ScriptPlayer(PresentWorld present, GameWindow window, PictureTaker camera)
{
    private const int RepeatDelay = 30;             // ticks until a held key repeats
    private const int RepeatPause = 2;              // ticks between two repeats

    private Vector2 _mouse;
    private bool _hasEnded;

    private World World => present.World;

    public void Play(IEnumerable<ScriptStep> steps)
    {
        foreach (var step in steps)
        {
            if (_hasEnded)
                return;
            switch (step)
            {
                case ScriptStep.Hold hold:
                    Hold(hold);
                    break;
                case ScriptStep.Drag drag:
                    Drag(drag);
                    break;
                case ScriptStep.Move move:
                    _mouse = Place(move.To);
                    World.Input.MovePointer(PointerChange.Mouse, _mouse);
                    Tick(1);
                    break;
                case ScriptStep.Press:
                    World.Input.PressPointer(PointerChange.Mouse, _mouse);
                    Tick(1);
                    break;
                case ScriptStep.Release:
                    World.Input.ReleasePointer(PointerChange.Mouse, _mouse);
                    Tick(1);
                    break;
                case ScriptStep.Scroll scroll:
                    World.Input.Scroll(scroll.Notches, _mouse);
                    Tick(1);
                    break;
                case ScriptStep.Type type:
                    World.Input.Type(type.Text);
                    Tick(1);
                    break;
                case ScriptStep.Wait wait:
                    Tick(wait.Ticks);
                    break;
                case ScriptStep.Picture picture:
                    camera.Take(World, picture.File);
                    break;
                case ScriptStep.Quit:
                    return;
            }
        }
    }

    /// <summary>Holds keys as on a keyboard, where the last key repeats.</summary>
    private void Hold(ScriptStep.Hold hold)
    {
        Array.ForEach(hold.Keys, World.Input.Hold);
        Write(hold.Keys);
        for (var tick = 1; tick <= hold.Ticks; tick++)
        {
            Tick(1);
            if (tick < RepeatDelay || tick % RepeatPause > 0 || tick == hold.Ticks)
                continue;
            World.Input.Repeat(hold.Keys[^1]);
            Write(hold.Keys);
        }
        Array.ForEach(hold.Keys, World.Input.Release);
        Tick(1);
    }

    private void Write(Key[] keys)
    {
        if (keys is [var key and >= Key.A and <= Key.Z])
            World.Input.Type(key.ToString().ToLowerInvariant());
    }

    private void Drag(ScriptStep.Drag drag)
    {
        World.Input.PressPointer(PointerChange.Mouse, Place(drag.From));
        for (var tick = 1; tick <= drag.Ticks; tick++)
        {
            Tick(1);
            if (drag.From != drag.To)
                World.Input.MovePointer(PointerChange.Mouse, Place(Vector2.Lerp(drag.From, drag.To, tick / (float)drag.Ticks)));
        }
        Tick(1);
        _mouse = Place(drag.To);
        World.Input.ReleasePointer(PointerChange.Mouse, _mouse);
        Tick(1);
    }

    private void Tick(int count)
    {
        for (; count > 0 && !_hasEnded; count--)
        {
            World.Tick();
            present.FollowSave();
            _hasEnded = window.HasEnded;
        }
    }

    private Vector2 Place(Vector2 fromUpperLeft) => fromUpperLeft with { Y = window.Size.Y - fromUpperLeft.Y };
}
