namespace Tidemark.Desktop.Rendering;

/// <summary>Where a picture goes: the window, or a picture in memory.</summary>
/// <param name="Framebuffer">0 is the window.</param>
/// <param name="HasDepths">Whether the window has the depth and stencil buffers that the world needs. Otherwise the world is drawn into a picture in memory and copied from there.</param>
internal readonly record struct DrawTarget(uint Framebuffer, int Width, int Height, bool HasDepths = false);
