namespace Tidemark.Game;

/// <summary>Shows the picture of a preview once more, in a colour of its own.</summary>
public sealed class UI3DSceneOutline : Component
{
    [Authored] private Picture _image = null!;

    public Color Color { get => _image.Color; set => _image.Color = value; }

    public void Init(UI3DScene ui3DScene) => StartRoutine(Follow(ui3DScene));

    private IEnumerator<Wait> Follow(UI3DScene preview)
    {
        while (preview.Texture is null)
            yield return Wait.Frame;
        _image.Shown = preview.Texture;
        _image.SceneObject.SetActive(true);
    }
}
