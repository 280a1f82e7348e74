using System.Numerics;

namespace Tidemark.Game;

/// <summary>Takes a picture of what a camera sees, blurs it and shows it as a background.</summary>
public sealed class BluredBackgroundImage : Component
{
    private const int Samples = 2;

    [Authored] private int _downsample = 1;                     // halves the picture's size this many times
    [Authored] private float _blurSize = 3;
    [Authored] private int _blurIterations = 2;
    [Authored] private BlurType _blurType;
    [Authored] private Picture _outputImage = null!;
    [Authored] private Camera? _camera;

    private readonly Material _blurMaterial = new() { Name = "Blur", Paint = Paint.Blur };
    private RenderTexture? _renderTexture;
    private Vector2 _windowSize;                                // the size of the window when the picture was taken

    public enum BlurType
    {
        StandardGauss = 0,
        SgxGauss = 1,
    }

    public Camera? Camera { get => _camera; set => _camera = value; }

    public bool IsShown => _outputImage.Enabled;

    public void UpdateImage()
    {
        if (!_camera.IsAlive())
            return;
        var size = _windowSize = World.Platform.Window.Size;
        var (width, height) = (Math.Max(1, (int)size.X >> _downsample), Math.Max(1, (int)size.Y >> _downsample));
        if (_renderTexture is null || _renderTexture.Width != width || _renderTexture.Height != height)
        {
            _renderTexture?.Release();
            _renderTexture = RenderTexture.Rent(width, height, Samples);
        }
        _camera.Render(_renderTexture);
        Blur(_renderTexture);
        _outputImage.Shown = _renderTexture;
        _outputImage.Enabled = true;
    }

    // Takes the picture anew when the window has changed its size, or it would be stretched.
    protected override void OnLateUpdate()
    {
        if (_renderTexture is not null && _windowSize != World.Platform.Window.Size)
            UpdateImage();
    }

    protected override void OnDestroyed() => _renderTexture?.Release();

    private void Blur(RenderTexture picture)
    {
        var graphics = World.Platform.Graphics;
        var spare = RenderTexture.Rent(picture.Width, picture.Height);
        var firstPass = _blurType == BlurType.SgxGauss ? 3 : 1;
        for (var i = 0; i < _blurIterations; i++)
        {
            _blurMaterial.Set("_Parameter", new Vector4(_blurSize + i, -_blurSize - i, 0, 0));
            graphics.Copy(picture, spare, _blurMaterial, firstPass);
            graphics.Copy(spare, picture, _blurMaterial, firstPass + 1);
        }
        spare.Release();
    }
}
