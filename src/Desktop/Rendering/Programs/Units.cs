namespace Tidemark.Desktop.Rendering;

/// <summary>The numbers of the texture units that the shaders read.</summary>
internal static class Units
{
    public const int Picture = 0;
    public const int Shadow = 1;
    public const int Ground = 2;
    public const int Noise = 3;
    public const int Joints = 4;
    public const int StillShadow = 5;
    public const int Second = 6;
}
