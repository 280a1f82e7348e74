namespace Tidemark.Engine;

/// <summary>Moves animators, clip players and limb followers, in the order in which they were enabled.</summary>
public sealed class AnimationSystem(World world)
{
    private readonly List<JointMover?> _movers = [];
    private int _gaps;

    internal void Add(JointMover mover)
    {
        mover.AnimationSlot = _movers.Count;
        _movers.Add(mover);
    }

    internal void Remove(JointMover mover)
    {
        if (mover.AnimationSlot < 0)
            return;
        _movers[mover.AnimationSlot] = null;
        mover.AnimationSlot = -1;
        _gaps++;
    }

    public void Advance()
    {
        var (scaled, unscaled) = (world.Clock.DeltaTime, world.Clock.UnscaledDeltaTime);
        // An animator that joins while this runs has its first step in the next tick.
        var end = _movers.Count;
        for (var i = 0; i < end; i++)
        {
            if (_movers[i] is not { } mover || (mover.IsUnscaled ? unscaled : scaled) is not (> 0 and var seconds))
                continue;
            try
            {
                mover.Tick(seconds);
            }
            catch (Exception error)
            {
                world.Report(error, mover);
            }
        }
        if (_gaps > 0)
            CloseGaps();
    }

    private void CloseGaps()
    {
        var kept = 0;
        for (var i = 0; i < _movers.Count; i++)
        {
            if (_movers[i] is not { } mover)
                continue;
            mover.AnimationSlot = kept;
            _movers[kept++] = mover;
        }
        _movers.RemoveRange(kept, _movers.Count - kept);
        _gaps = 0;
    }
}
