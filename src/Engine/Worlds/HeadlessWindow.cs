using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A window that nobody sees, for tests and tools.</summary>
public sealed class HeadlessWindow : IWindow
{
    private Rect? _safeArea;

    public event Action? Resized;

    public Vector2 Size
    {
        get;
        set
        {
            field = value;
            Resized?.Invoke();
        }
    } = new(1080, 1920);

    public Rect SafeArea { get => _safeArea ?? new Rect(Vector2.Zero, Size); set => _safeArea = value; }

    public long PictureCount { get; set; }
    public string Clipboard { get; set; } = "";
    public List<string> OpenedLinks { get; } = [];
    public bool HasQuit { get; private set; }

    public void OpenLink(string address) => OpenedLinks.Add(address);
    public void Shake(float seconds) { }
    public void Quit() => HasQuit = true;
}
