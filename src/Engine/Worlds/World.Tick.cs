namespace Tidemark.Engine;

public sealed partial class World
{
    private bool _isTicking;

    /// <summary>Moves the world on by one tick, which lasts <see cref="Clock.Step"/> seconds.</summary>
    public void Tick()
    {
        if (_isTicking)
            throw new InvalidOperationException("The world cannot tick inside its own tick.");
        _isTicking = true;
        try
        {
            Clock.BeginTick();
            Tasks.Run(this);
            Input.Advance();
            Ui.RoutePointers();
            while (Clock.BeginPhysicsStep())
                StepPhysics();
            Life.StartNewcomers();
            Life.Updates.Run(this);
            Routines.Run(WaitKind.Frame);
            Animation.Advance();
            Tweens.Advance();
            Particles.Advance();
            Life.LateUpdates.Run(this);
            Routines.Run(WaitKind.EndOfFrame);
            Ui.LayoutAll();
            Ui.HandOver();
            Graphics.FindVisible();
            Graphics.HandOver();
            Audio.Advance();
            Removal.RemoveCondemned();
        }
        finally
        {
            _isTicking = false;
        }
    }

    private void StepPhysics()
    {
        Life.StartNewcomers();
        Life.PhysicsSteps.Run(this);
        Navigation.Step();
        Physics.Step();
        Routines.Run(WaitKind.PhysicsStep);
    }
}
