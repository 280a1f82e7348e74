using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A window that nobody sees. Tests resize it and look at what was asked of it.</summary>
public sealed class HeadlessWindow : IWindow
{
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

    public Rect SafeArea => new(Vector2.Zero, Size);
    public string Clipboard { get; set; } = "";
    public List<string> OpenedLinks { get; } = [];
    public bool HasQuit { get; private set; }

    public void OpenLink(string address) => OpenedLinks.Add(address);
    public void Quit() => HasQuit = true;
}
