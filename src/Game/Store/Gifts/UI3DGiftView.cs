namespace Tidemark.Game;

/// <summary>Shows a model, such as a gift or a tool, as a picture on a screen.</summary>
public sealed class UI3DGiftView : Picture
{
    private const int Samples = 2;

    [Authored] private Camera _camera = null!;
    [Authored] private Transform _holder = null!;
    [Authored] private Transform? _giftObject;          // if null, looked for in the holder
    [Authored] private int _textureSize = 512;
    [Authored] private float _cameraSize = 512;         // the height that the camera sees; the larger it is, the smaller the model looks
    [Authored] private float _topBound = 1;             // top of the model, from 0 at the lower edge of the picture to 1 at the upper one
    [Authored] private float _bottomBound;
    [Authored] private Color _inactiveFillColor = Color.Black;
    [Authored] private float _progress = 1;
    [Authored] private Color _overlayColor = Color.White;
    [Authored] private float _overlayIntensity;

    private readonly Material _ownMaterial = new() { Name = "Gift", Paint = Paint.Fill };
    private RenderTexture? _texture;

    public Transform HolderTransform => _holder;
    public Transform GiftObjectTransform => _giftObject ??= _holder.ChildCount > 0 ? _holder.Children[0] : _holder;
    public float TopBound { get => _topBound; set => Repaint(ref _topBound, value); }
    public float BottomBound { get => _bottomBound; set => Repaint(ref _bottomBound, value); }

    /// <summary>How much of the model has its colours, from the bottom up: 0 for nothing, 1 for all.</summary>
    public float Progress { get => _progress; set => Repaint(ref _progress, Math.Clamp(value, 0, 1)); }

    public Color OverlayColor { get => _overlayColor; set => Repaint(ref _overlayColor, value); }

    /// <summary>How much of the overlay colour lies over the model, from 0 to 1.</summary>
    public float OverlayIntensity { get => _overlayIntensity; set => Repaint(ref _overlayIntensity, value); }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Shown = _camera.Target = _texture = RenderTexture.Rent(_textureSize, _textureSize, Samples);
        _camera.HalfHeight = _cameraSize / 2 * _camera.Transform.LocalScale.X;
        _camera.SceneObject.SetActive(true);
    }

    protected override void OnDisabled()
    {
        Shown = _camera.Target = null;
        _camera.SceneObject.SetActive(false);
        _texture?.Release();
        _texture = null;
        base.OnDisabled();
    }

    protected override Material Drawn(Material? given)
    {
        _ownMaterial.Set("_InactiveFillColor", _inactiveFillColor);
        _ownMaterial.Set("_FillProgress", float.Lerp(_bottomBound, _topBound, _progress));
        _ownMaterial.Set("_OverlayColor", _overlayColor);
        _ownMaterial.Set("_OverlayIntensity", _overlayIntensity);
        return _ownMaterial;
    }
}
