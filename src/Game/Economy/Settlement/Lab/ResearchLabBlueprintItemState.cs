using System.Numerics;

namespace Tidemark.Game;

/// <summary>One look of a <see cref="TrackItemView"/>: locked, for sale or owned. Each look has its own way to appear and to disappear.</summary>
public abstract class ResearchLabBlueprintItemState : Component
{
    private const float Swell = 1.3f;
    private const float SwellTime = 0.1f;           // seconds
    private const float ShrinkTime = 0.2f;          // seconds
    private const float LineTime = 0.3f;            // seconds

    [Authored] private SceneObject _underGO = null!;
    [Authored] private SceneObject? _overGO;
    [Authored] private Group _buttonCanvasGroup = null!;

    public virtual void SetActive(bool value)
    {
        _underGO.SetActive(value);
        _overGO?.SetActive(value);
        SceneObject.SetActive(value);
        if (value)
            (_buttonCanvasGroup.Alpha, _buttonCanvasGroup.Transform.LocalScale) = (1, Vector3.One);
    }

    public virtual void AppendShowing(Sequence sequence) => AppendComing(sequence, _buttonCanvasGroup);
    public virtual void AppendHiding(Sequence sequence) => AppendGoing(sequence, _buttonCanvasGroup);

    protected static void AppendComing(Sequence sequence, Group face) => sequence
        .AppendCallback(() => (face.Alpha, face.Transform.LocalScale) = (0, Vector3.Zero))
        .Append(face.Transform.ScaleTo(Swell, ShrinkTime).SetEase(Ease.OutBack)).Join(face.FadeTo(1, ShrinkTime))
        .Append(face.Transform.ScaleTo(1, SwellTime));

    protected static void AppendGoing(Sequence sequence, Group face) => sequence
        .Append(face.Transform.ScaleTo(Swell, SwellTime))
        .Append(face.Transform.ScaleTo(0, ShrinkTime).SetEase(Ease.InBack)).Join(face.FadeTo(0, ShrinkTime));

    /// <summary>Lets the line to the picture or to the price grow to its full length, or shrink to nothing.</summary>
    protected static Tween Draw(Transform line, bool isOut) => line.World.Tweens.To(
        () => line.LocalScale.X, width => line.LocalScale = line.LocalScale with { X = width }, isOut ? 1 : 0, LineTime).SetEase(isOut ? Ease.OutBack : Ease.InBack);
}
