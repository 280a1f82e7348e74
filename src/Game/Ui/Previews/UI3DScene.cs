namespace Tidemark.Game;

/// <summary>Shows models inside the interface, seen by a camera of its own that draws into a square picture.</summary>
public sealed partial class UI3DScene : Picture
{
    private const int Samples = 2;

    // When a preview shrinks, its models also come nearer to the island. Below this scale, the camera would draw the island, too.
    private const float LeastScale = 0.2f;

    [Authored] private Camera _camera = null!;
    [Authored] private Transform _holder = null!;               // the models stand here
    [Authored] private int _textureSize = 512;
    [Authored] private float _cameraSize = 512;                 // units from the bottom to the top of the picture
    [Authored] private bool _oneFrameCamera;                    // whether the camera draws once, and not all the time
    [Authored] private Material? _postprocessingOutline;
    [Authored] private List<OutlineSettings> _outlineSettings = [];

    public Transform Holder => _holder;

    /// <summary>What the camera draws; none while the preview is off.</summary>
    public new RenderTexture? Texture { get; private set; }

    /// <summary>Whether the models are in place, so that the picture can show them.</summary>
    public bool IsReady { get; private set; }

    /// <summary>Colours the outermost line around the models.</summary>
    public void SetOutlineColor(Color color)
    {
        if (_outlineSettings.Count > 0)
            _outlineSettings[^1].Color = color;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Texture = RenderTexture.Rent(_textureSize, _textureSize, Samples);
        Shown = _camera.Target = Texture;
        _camera.HalfHeight = _cameraSize / 2;
        OnLateUpdate();
        _camera.SceneObject.SetActive(true);
        StartRoutine(Prepare());
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        _camera.Enabled = !_oneFrameCamera && Transform.Scale.X > LeastScale;
    }

    protected override void OnDisabled()
    {
        Shown = _camera.Target = null;
        _camera.SceneObject.SetActive(false);
        Texture?.Release();
        Texture = null;
        IsReady = false;
        base.OnDisabled();
    }

    private IEnumerator<Wait> Prepare()
    {
        // The models may still be on their way into the holder.
        yield return Wait.EndOfFrame;
        if (_oneFrameCamera)
        {
            _camera.Render();
            if (_postprocessingOutline is not null)
                DrawOutlines(_postprocessingOutline.Copy(), Texture!);
        }
        IsReady = true;
    }

    private void DrawOutlines(Material pen, RenderTexture picture)
    {
        var spare = RenderTexture.Rent(picture.Width, picture.Height);
        foreach (var outline in _outlineSettings)
        {
            pen.Set("_Color", outline.Color);
            pen.Set("_Size", outline.BlurSize / 2);
            // Each round widens the line up and down, then to both sides. One round alone would leave it with square corners.
            for (var round = 0; round < 2; round++)
            {
                pen.Set("_Direction", new System.Numerics.Vector4(0, 1, 0, 0));
                World.Platform.Graphics.Copy(picture, spare, pen);
                pen.Set("_Direction", new System.Numerics.Vector4(1, 0, 0, 0));
                World.Platform.Graphics.Copy(spare, picture, pen);
            }
        }
        spare.Release();
    }
}
