namespace Tidemark.Game;

/// <summary>Pauses the game and shows its last picture as a backdrop.</summary>
public sealed class PausedGameScreen : Component
{
    [Authored] private Picture _image = null!;

    private Camera? _camera;
    private Camera? _uiCamera;
    private ClearMode _uiClear;
    private RenderTexture? _picture;

    public void Enable(bool value) => SceneObject.SetActive(value);

    protected override void OnEnabled()
    {
        World.Clock.Pause(this);
        if (World.Find<IGameplayCamera>()?.Camera is { } camera)
            Freeze(camera);
        _uiCamera = UICamera.Instance?.Camera;
        // The camera of the level, which is off now, does not wipe the window any more.
        if (_uiCamera is not null)
            (_uiClear, _uiCamera.Clear) = (_uiCamera.Clear, ClearMode.Color);
    }

    protected override void OnDisabled()
    {
        World.Clock.Resume(this);
        if (_camera.IsAlive())
            _camera.Enabled = true;
        if (_uiCamera.IsAlive())
            _uiCamera.Clear = _uiClear;
        (_image.Color, _image.Shown) = (Color.Clear, null);
        _picture?.Release();
        _picture = null;
    }

    private void Freeze(Camera camera)
    {
        _camera = camera;
        var size = World.Platform.Window.Size;
        _picture = RenderTexture.Rent(Math.Max(1, (int)size.X), Math.Max(1, (int)size.Y));
        camera.Render(_picture);
        camera.Enabled = false;
        (_image.Color, _image.Shown) = (Color.White, _picture);
    }
}
