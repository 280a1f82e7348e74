namespace Tidemark.Desktop.Rendering;

/// <summary>Where a picture goes: the window, or a picture in memory.</summary>
/// <param name="Framebuffer">0 is the window.</param>
/// <param name="HasDepths">Whether the target is a window with the depths and the stencil that the world needs.</param>
internal readonly record struct DrawTarget(uint Framebuffer, int Width, int Height, bool HasDepths = false);
