namespace Tidemark.Game;

/// <summary>The price or the effect of an upgrade. It grows with each level of the upgrade: by a fixed amount, by a factor, or by the numbers in a list.</summary>
public sealed class UpgradeProgressionDescriptor
{
    [Authored(IsMain = true)] private float _initialValue;
    [Authored] private float _maxValue = int.MaxValue;
    [Authored] private float _valueToAdd;
    [Authored] private float _valueToMul;
    [Authored] private List<float> _fixedSequence = [];

    public float GetValue(int level)
    {
        var steps = level - 1;
        if (steps < 0)
            return 0;

        double value = _initialValue;
        for (var i = 0; i < steps && _fixedSequence.Count > 0; i++)
            value += _fixedSequence[Math.Min(i, _fixedSequence.Count - 1)];
        if (_valueToMul > 1)
            value *= Math.Pow(_valueToMul, steps);
        if (_fixedSequence.Count == 0 && _valueToAdd > 0)
            value += _valueToAdd * (double)steps;
        return (float)Math.Min(_maxValue, Math.Round(value, 2));
    }
}
