namespace Tidemark.Engine;

/// <summary>The components that take part in one step of the tick. They may join and leave while the step runs.</summary>
internal sealed class StepList(int slot, Callbacks callback)
{
    private Component?[] _members = new Component?[64];
    private int _count;
    private int _gaps;

    public void Add(Component component)
    {
        if (!component.Kind.Has(callback) || component.Slots[slot] >= 0)
            return;
        if (_count == _members.Length)
            Array.Resize(ref _members, _count * 2);
        component.Slots[slot] = _count;
        _members[_count++] = component;
    }

    public void Remove(Component component)
    {
        var at = component.Slots[slot];
        if (at < 0)
            return;
        _members[at] = null;
        component.Slots[slot] = -1;
        _gaps++;
    }

    public void Run(World world)
    {
        var end = _count;
        // A single try block serves all components. After an exception the loop goes on with the next component.
        for (var i = 0; i < end; i++)
        {
            Component? current = null;
            try
            {
                for (; i < end; i++)
                {
                    current = _members[i];
                    if (current is not null)
                        Call(current);
                }
            }
            catch (Exception error)
            {
                world.Report(error, current);
            }
        }
        if (_gaps > 0)
            CloseGaps();
    }

    private void Call(Component component)
    {
        if (callback == Callbacks.Update)
            component.OnUpdate();
        else if (callback == Callbacks.PhysicsStep)
            component.OnPhysicsStep();
        else
            component.OnLateUpdate();
    }

    private void CloseGaps()
    {
        var kept = 0;
        for (var i = 0; i < _count; i++)
        {
            if (_members[i] is not { } member)
                continue;
            member.Slots[slot] = kept;
            _members[kept++] = member;
        }
        Array.Clear(_members, kept, _count - kept);
        _count = kept;
        _gaps = 0;
    }
}
