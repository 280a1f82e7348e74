namespace Tidemark.Desktop.Rendering;

/// <summary>Where a picture goes: the window, or a picture in memory.</summary>
/// <param name="Framebuffer">0 is the window.</param>
internal readonly record struct DrawTarget(uint Framebuffer, int Width, int Height);
