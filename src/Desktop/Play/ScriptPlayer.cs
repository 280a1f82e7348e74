using System.Numerics;
using Tidemark.Desktop.Windows;

namespace Tidemark.Desktop.Play;

/// <summary>Plays a script with the same keys and touches that a person would use.</summary>
internal sealed class ScriptPlayer(World world, GameWindow window, PictureTaker camera)
{
    private Vector2 _mouse;
    private bool _hasEnded;

    public void Play(IEnumerable<ScriptStep> steps)
    {
        foreach (var step in steps)
        {
            if (_hasEnded)
                return;
            switch (step)
            {
                case ScriptStep.Hold hold:
                    Array.ForEach(hold.Keys, world.Input.Hold);
                    Tick(hold.Ticks);
                    Array.ForEach(hold.Keys, world.Input.Release);
                    Tick(1);
                    break;
                case ScriptStep.Drag drag:
                    Drag(drag);
                    break;
                case ScriptStep.Move move:
                    _mouse = Place(move.To);
                    world.Input.MovePointer(PointerChange.Mouse, _mouse);
                    Tick(1);
                    break;
                case ScriptStep.Press:
                    world.Input.PressPointer(PointerChange.Mouse, _mouse);
                    Tick(1);
                    break;
                case ScriptStep.Release:
                    world.Input.ReleasePointer(PointerChange.Mouse, _mouse);
                    Tick(1);
                    break;
                case ScriptStep.Scroll scroll:
                    world.Input.Scroll(scroll.Notches, _mouse);
                    Tick(1);
                    break;
                case ScriptStep.Type type:
                    world.Input.Type(type.Text);
                    Tick(1);
                    break;
                case ScriptStep.Wait wait:
                    Tick(wait.Ticks);
                    break;
                case ScriptStep.Picture picture:
                    camera.Take(world, picture.File);
                    break;
                case ScriptStep.Quit:
                    return;
            }
        }
    }

    private void Drag(ScriptStep.Drag drag)
    {
        world.Input.PressPointer(PointerChange.Mouse, Place(drag.From));
        for (var tick = 1; tick <= drag.Ticks; tick++)
        {
            Tick(1);
            if (drag.From != drag.To)
                world.Input.MovePointer(PointerChange.Mouse, Place(Vector2.Lerp(drag.From, drag.To, tick / (float)drag.Ticks)));
        }
        Tick(1);
        _mouse = Place(drag.To);
        world.Input.ReleasePointer(PointerChange.Mouse, _mouse);
        Tick(1);
    }

    // The game may end itself on the way.
    private void Tick(int count)
    {
        for (; count > 0 && !_hasEnded; count--)
        {
            world.Tick();
            _hasEnded = window.HasEnded;
        }
    }

    private Vector2 Place(Vector2 fromUpperLeft) => fromUpperLeft with { Y = window.Size.Y - fromUpperLeft.Y };
}
