namespace Tidemark.Desktop;

/// <summary>Where this player's saves, preferences and log lie unless another folder is named.</summary>
internal static class UserFolder
{
    public static string Path { get; } = System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Tidemark");

    /// <summary>What was made from content, such as meshes and icons, so that the next start need not make it again.</summary>
    public static string Baked { get; } = System.IO.Path.Combine(Path, "Baked");
}
