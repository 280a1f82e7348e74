namespace Tidemark.Desktop;

/// <summary>Where this player's saves, preferences and log lie unless another folder is named.</summary>
internal static class UserFolder
{
    public static string Path { get; } = System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Tidemark");
}
