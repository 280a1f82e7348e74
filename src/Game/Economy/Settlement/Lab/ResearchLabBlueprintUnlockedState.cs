using System.Numerics;

namespace Tidemark.Game;

/// <summary>The look of the thing on offer, with its price.</summary>
public sealed class ResearchLabBlueprintUnlockedState : ResearchLabBlueprintItemState
{
    [Authored] private Group _sign = null!;
    [Authored] private Transform _leftConnectionLine = null!;

    public override void SetActive(bool value)
    {
        base.SetActive(value);
        // The line shrinks to nothing when this look disappears. The next look shows the same line, so its full length is restored here.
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
