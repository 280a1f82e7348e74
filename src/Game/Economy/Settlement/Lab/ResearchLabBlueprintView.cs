namespace Tidemark.Game;

/// <summary>The picture of a blueprint. While the blueprint is locked, the picture is only a shadow.</summary>
public sealed class ResearchLabBlueprintView : Component
{
    private const float ShowTime = 0.2f;            // seconds

    [Authored] private Image _blueprintIcon = null!;
    [Authored] private Image _blueprintLockedIcon = null!;

    public void Initialize(Sprite? icon)
    {
        if (icon is not null)
            _blueprintIcon.Sprite = _blueprintLockedIcon.Sprite = icon;
    }

    public void UpdateState(bool isLocked) => _blueprintLockedIcon.SceneObject.SetActive(isLocked);

    public void AppendShowing(Sequence sequence) =>
        sequence.Append(_blueprintLockedIcon.FadeTo(0, ShowTime)).AppendCallback(() => _blueprintLockedIcon.SceneObject.SetActive(false));
}
