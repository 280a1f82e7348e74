using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows the player what to touch, with a hand or with a shade around the thing.</summary>
public sealed class TutorialController : Singleton<TutorialController>
{
    [Authored] private Canvas _canvas = null!;
    [Authored] private TutorialShade _shade = null!;
    [Authored] private ClickTutorial _clickTutorial = null!;
    [Authored] private SlideTutorial _slideTutorial = null!;

    public Canvas Canvas => _canvas;

    /// <summary>The surface on which the pointers move.</summary>
    public Box Surface => _canvas.GetComponent<Box>()!;

    public TutorialShade Shade => _shade;
    public ClickTutorial ClickTutorial => _clickTutorial;
    public SlideTutorial SlideTutorial => _slideTutorial;

    /// <summary>The camera that shows the level; the gameplay camera unless another one is set.</summary>
    public Camera? GameCamera
    {
        get => field.IsAlive() ? field : SceneObject.World.Find<IGameplayCamera>()?.Camera;
        set;
    }

    public bool Visible { get => SceneObject.IsActive; set => SceneObject.SetActive(value); }

    /// <summary>Finds where a hand has to be on the surface to point at something in the level.</summary>
    public static Vector2 WorldToSurfacePoint(Vector3 point, Camera srcCamera, Canvas canvas, Box dstSurface)
    {
        var seen = srcCamera.WorldToScreen(point);
        return dstSurface.TryGetLocalPoint(new Vector2(seen.X, seen.Y), canvas.Camera, out var local) ? local : Vector2.Zero;
    }

    /// <param name="surface">Without one, the surface of the pointers.</param>
    public static Vector2 GameCameraToSurfacePoint(Vector3 point, Box? surface = null) =>
        Instance is { GameCamera: { } camera } pointers ? WorldToSurfacePoint(point, camera, pointers._canvas, surface ?? pointers.Surface) : Vector2.Zero;

    /// <summary>Finds where a point of the HUD lies on a surface.</summary>
    public static Vector2 UiToSurfacePoint(Vector3 point, Box? surface = null)
    {
        if (Instance is not { } pointers)
            return Vector2.Zero;
        var seen = (HudManager.HasInstance ? HudManager.Instance.Canvas : pointers._canvas).GetScreenPoint(point);
        return (surface ?? pointers.Surface).TryGetLocalPoint(seen, pointers._canvas.Camera, out var local) ? local : Vector2.Zero;
    }

    public void HideAll()
    {
        _shade.Hide();
        _clickTutorial.Hide();
        _slideTutorial.Hide();
    }

    public void HideAllImmediate()
    {
        _shade.HideImmediate();
        _clickTutorial.HideImmediate();
        _slideTutorial.HideImmediate();
    }

    protected override void OnCreated()
    {
        _canvas.Camera = UICamera.Instance?.Camera;
        UIScreenLayout.ScreenAdded += OnScreenAdded;
    }

    protected override void OnDestroyed()
    {
        UIScreenLayout.ScreenAdded -= OnScreenAdded;
        base.OnDestroyed();
    }

    // A new screen may cover what the shade leaves free. So the shade goes, or nothing could be touched.
    private void OnScreenAdded()
    {
        if (_shade.SceneObject.IsActive && UIScreenLayout.Screens[^1] is not IHidesTutorial)
            HideAll();
    }
}
