namespace Tidemark.Game.Tests.Services;

/// <summary>A world with the content of the game.</summary>
internal static class ServicesWorld
{
    public static World Create(ContentLibrary? content = null) => new(content ?? GameContent.Shared, new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc)) { ThrowsErrors = true };

    public static T Place<T>(this World world, string prefab) where T : Component => world.Instantiate(world.Content.FindPrefab(prefab)!).GetComponent<T>()!;

    /// <summary>The names of everything that sounds just now.</summary>
    public static string[] Sounds(this World world) => [.. world.Audio.Voices.Where(voice => !voice.IsStopped).Select(voice => voice.Clip.Name)];
}
