namespace Tidemark.Game;

/// <summary>Holds the camera that shows the screens.</summary>
public sealed class UICamera : Singleton<UICamera>
{
    [Authored(IsMain = true)] private Camera? _camera;

    public Camera? Camera => _camera ??= GetComponent<Camera>();
}
