namespace Tidemark.Game;

/// <summary>Holds the camera that shows all screens. It stands in the boot scene for the whole run.</summary>
public sealed class UICamera : Singleton<UICamera>
{
    [Authored(IsMain = true)] private Camera? _camera;

    public Camera? Camera => _camera ??= GetComponent<Camera>();
}
