namespace Tidemark.Engine;

/// <summary>The values by which an animator chooses its states and the speed of its clips.</summary>
internal sealed class AnimatorParameters(StateMachine machine)
{
    private readonly float[] _values = new float[machine.InitialValues.Length];
    private readonly Trigger[] _triggers = new Trigger[machine.InitialValues.Length];

    /// <summary>Whether a trigger is set, and whether a change of state has taken it.</summary>
    private enum Trigger : byte
    {
        None,
        Set,
        Taken,
    }

    public ReadOnlySpan<float> Values => _values;

    public void Reset()
    {
        machine.InitialValues.CopyTo(_values, 0);
        Array.Clear(_triggers);
    }

    /// <summary>The value of a parameter; 0 if the animation does not use the parameter.</summary>
    public float Get(int id) => machine.FindParameter(id) is >= 0 and var place ? _values[place] : 0;

    public void Set(int id, float value, bool isTrigger = false)
    {
        if (machine.FindParameter(id) is >= 0 and var place)
            (_values[place], _triggers[place]) = (value, isTrigger ? Trigger.Set : Trigger.None);
    }

    public bool Holds(StateMachine.Way way, out bool isTriggered)
    {
        isTriggered = false;
        foreach (var (parameter, term) in way.Terms)
        {
            if (!term.Holds(_values[parameter]))
                return false;
            isTriggered |= _triggers[parameter] != Trigger.None;
        }
        return true;
    }

    /// <summary>Marks the triggers that caused a transition. Other layers may still answer to them until <see cref="ClearTaken"/> resets them.</summary>
    public void Take(StateMachine.Way way)
    {
        foreach (var (parameter, _) in way.Terms)
        {
            if (_triggers[parameter] == Trigger.Set)
                _triggers[parameter] = Trigger.Taken;
        }
    }

    public void ClearTaken()
    {
        for (var i = 0; i < _triggers.Length; i++)
        {
            if (_triggers[i] == Trigger.Taken)
                (_triggers[i], _values[i]) = (Trigger.None, 0);
        }
    }
}
