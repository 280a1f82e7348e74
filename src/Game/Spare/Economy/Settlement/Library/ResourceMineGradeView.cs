namespace Tidemark.Game;

/// <summary>The picture of a better gem mine.</summary>
public sealed class ResourceMineGradeView : Component
{
    [Authored] private LocalizedTextModule _levelText = null!;
    [Authored] private Image _icon = null!;

    /// <param name="level">0 shows no level.</param>
    public void Initialize(Sprite? icon, int level)
    {
        _icon.Sprite = icon;
        _levelText.SceneObject.SetActive(level > 0);
        _levelText.Formatter = (culture, text) => string.Format(culture, text, level);
    }
}
