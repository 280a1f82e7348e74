namespace Tidemark.Game;

/// <summary>The hints that point at something on the screen, one at a time.</summary>
public sealed class TutorialController : Component
{
    /// <summary>Shows the level, where hints point at places.</summary>
    public Camera? GameCamera { get; set; }

    public bool Visible { get => SceneObject.IsActive; set => SceneObject.SetActive(value); }

    /// <summary>Nothing is pointed at any more.</summary>
    public void HideAll() { }
}
