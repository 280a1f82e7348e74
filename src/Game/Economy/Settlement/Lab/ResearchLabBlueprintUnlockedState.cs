using System.Numerics;

namespace Tidemark.Game;

/// <summary>The look of the blueprint on offer, with its price. When it is bought, its sign and the line to its picture disappear too.</summary>
public sealed class ResearchLabBlueprintUnlockedState : ResearchLabBlueprintItemState
{
    [Authored] private Group _sign = null!;
    [Authored] private Transform _leftConnectionLine = null!;

    public override void SetActive(bool value)
    {
        base.SetActive(value);
        // The look that was shown before uses the same line, and may have taken it back.
        _leftConnectionLine.LocalScale = Vector3.One;
        if (value)
            (_sign.Alpha, _sign.Transform.LocalScale) = (1, Vector3.One);
    }

    public override void AppendShowing(Sequence sequence)
    {
        sequence.AppendCallback(() => _sign.Transform.LocalScale = Vector3.Zero);
        base.AppendShowing(sequence);
        AppendComing(sequence, _sign);
    }

    public override void AppendHiding(Sequence sequence)
    {
        base.AppendHiding(sequence);
        sequence.Append(Draw(_leftConnectionLine, isOut: false));
        AppendGoing(sequence, _sign);
    }
}
