namespace Tidemark.Game;

/// <summary>The look of a thing that the player cannot buy yet.</summary>
public sealed class ResearchLabBlueprintLockedState : ResearchLabBlueprintItemState
{
    [Authored] private Transform _leftConnectionLine = null!;
    [Authored] private Transform _rightConnectionLine = null!;

    public override void SetActive(bool value)
    {
        base.SetActive(value);
        _leftConnectionLine.SceneObject.SetActive(!value);
        _rightConnectionLine.SceneObject.SetActive(!value);
    }

    public override void AppendShowing(Sequence sequence) { }

    public override void AppendHiding(Sequence sequence)
    {
        sequence.AppendCallback(() =>
        {
            foreach (var line in (ReadOnlySpan<Transform>)[_leftConnectionLine, _rightConnectionLine])
            {
                line.LocalScale = line.LocalScale with { X = 0 };
                line.SceneObject.SetActive(true);
            }
        }).Append(Draw(_rightConnectionLine, isOut: true)).Join(Draw(_leftConnectionLine, isOut: true));
        base.AppendHiding(sequence);
    }
}
