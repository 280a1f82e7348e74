namespace Tidemark.Game.Tests;

/// <summary>The least that a test needs. For a hero to play with, see the classes derived from <see cref="PlayedWorld"/>.</summary>
internal static class TestWorld
{
    public static readonly DateTime FirstDay = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>An empty world in which every logged error fails the test.</summary>
    /// <param name="content">The content of the world; null for that of the game.</param>
    public static World Create(ContentLibrary? content = null, DateTime? now = null) => new(content ?? GameContent.Shared, now ?? FirstDay) { ThrowsErrors = true };

    /// <summary>Gives the current world a save.</summary>
    /// <param name="save">The save of an earlier visit; null for a player who has just begun.</param>
    public static GameSaveData BeginSave(GameSaveData? save = null)
    {
        var provider = GameSaveData.CreateDataProvider();
        if (save is not null)
            provider.Data = save;
        LoomGameSaveData.SetDataProvider(provider);
        return GameSaveData.Current;
    }

    public static T Place<T>(this World world, string prefab) where T : Component => world.Instantiate(world.Content.FindPrefab(prefab)!).GetComponent<T>()!;

    /// <summary>The names of everything that sounds just now.</summary>
    public static string[] Sounds(this World world) => [.. world.Audio.Voices.Where(voice => !voice.IsStopped).Select(voice => voice.Clip.Name)];
}
