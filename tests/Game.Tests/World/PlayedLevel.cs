using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>The whole game, from its start to a level in which the hero can walk.</summary>
internal sealed class PlayedLevel : PlayedWorld
{
    private readonly ContentLibrary _library;
    private readonly string? _level;
    private readonly Action<World>? _prepare;
    private readonly Platform _platform;
    private readonly bool _hasPrologue;

    /// <param name="level">The level to start in; null for that of the save, or of a new game.</param>
    /// <param name="now">When the player starts the game.</param>
    /// <param name="seed">The seed of all chance.</param>
    /// <param name="prepare">Called before each start of the game.</param>
    /// <param name="platform">Another platform, such as one with a window. The saves lie in a new folder all the same.</param>
    /// <param name="hasPrologue">Whether a new game begins with the prologue, and not on the beach.</param>
    /// <param name="content">More files, by their names.</param>
    public PlayedLevel(string? level = null, DateTime? now = null, int seed = 1, Action<World>? prepare = null, Platform? platform = null, bool hasPrologue = false, params (string Name, string? Text)[] content)
    {
        _library = content.Length > 0 ? GameContent.With(content) : GameContent.Shared;
        (_level, _prepare, _hasPrologue) = (level, prepare, hasPrologue);
        _platform = (platform ?? new Platform()) with { DataFolder = Directory.CreateTempSubdirectory("tidemark-").FullName };
        World = Start(now ?? new DateTime(2030, 1, 1), seed, () => GameStart.Begin(_level));
    }

    public GameManager Game => GameManager.Instance!;
    public GameSession Session => GameSession.Instance!;
    public Transform Hero => Location.Instance!.PlayerCharacter!.Transform;

    /// <summary>Taps until the princess has told her story.</summary>
    public void HearStory()
    {
        Run(1);
        while (World.Find<StartReverieScreen>() is { } story)
        {
            story.Next();
            Run(0.5f);
        }
    }

    /// <summary>A new player's hero lies on the beach; his first move wakes him.</summary>
    public void WakeUp()
    {
        Walk(Key.Up, 0.1f);
        Run(2);
    }

    /// <summary>Walks straight to a place, as far as nothing stands in the way.</summary>
    public void WalkTo(float x, float z)
    {
        var goal = new Vector3(x, 0, z);
        Step(Key.Right, Key.Left, () => goal.X - Hero.Position.X);
        Step(Key.Up, Key.Down, () => goal.Z - Hero.Position.Z);
    }

    /// <summary>Moves the hero to a place in one leap, and lets him stand there for a moment.</summary>
    public void Visit(Transform place)
    {
        Hero.GetComponent<NavAgent>()!.Warp(place.Position);
        Run(0.3f);
    }

    /// <summary>Buys all land and whatever can be built on it.</summary>
    public void BuildAll()
    {
        foreach (var site in World.FindAll<UnlockableByResource>(includeInactive: true))
        {
            site.SceneObject.SetActive(true);               // those that wait for others
            site.Purchase();
        }
        Run(4);
    }

    /// <summary>Quits the game and starts it again, with the save as it was left.</summary>
    /// <param name="away">How long the player did something else meanwhile.</param>
    /// <param name="isKilled">Nothing is left of what the game writes when it quits.</param>
    public void Restart(TimeSpan away = default, bool isKilled = false)
    {
        var (now, chance) = (World.Clock.UtcNow + away, World.Random.Range(1, int.MaxValue));
        var files = isKilled ? ReadFiles() : null;
        World.Dispose();
        if (files is not null)
        {
            Array.ForEach(Directory.GetFiles(_platform.DataFolder), File.Delete);
            foreach (var (file, content) in files)
                File.WriteAllBytes(file, content);
        }
        World = Start(now, chance, () => GameStart.Begin(_level));
    }

    /// <summary>Goes on with another save, as if it had come from the cloud.</summary>
    public void Take(GameSaveData save)
    {
        if (!GameManager.ReapplyGameSaveAndRestartLevel(save))
            throw new IOException("The other save could not be written.");
        FollowSave();
    }

    /// <summary>Does what the window does once <see cref="GameStart.HasNewSave"/> says so.</summary>
    public void FollowSave()
    {
        var (now, chance) = (World.Clock.UtcNow, World.Random.Range(1, int.MaxValue));
        World.Dispose();
        World = Start(now, chance, GameStart.BeginBehindTide);
    }

    /// <summary>Reads all files of the save, although the game may be writing some of them just now.</summary>
    private Dictionary<string, byte[]> ReadFiles()
    {
        var files = new Dictionary<string, byte[]>();
        foreach (var file in Directory.GetFiles(_platform.DataFolder))
        {
            try
            {
                files[file] = File.ReadAllBytes(file);
            }
            catch (FileNotFoundException)
            {
                // It has its final name by now.
            }
        }
        return files;
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_platform.DataFolder, recursive: true);
    }

    private World Start(DateTime now, int seed, Action begin)
    {
        var world = new World(_library, now, _platform);
        world.Random.Reseed(seed);
        if (!_hasPrologue)
            RemoteConfigUtils.ApplyRemoteConfig(GameSettings.Instance, """{ "_levelSettings": { "_useIntro": false } }""");
        _prepare?.Invoke(world);
        begin();
        return world.RunUntil(() => Location.WasPlayerSpawned, 5) ? world : throw new TimeoutException("The level never came.");
    }

    private void Step(Key ahead, Key back, Func<float> way)
    {
        const float Near = 0.1f, Patience = 20;
        if (MathF.Abs(way()) < Near)
            return;
        var (key, side) = way() > 0 ? (ahead, 1) : (back, -1);
        World.Input.Hold(key);
        World.RunUntil(() => way() * side < Near, Patience);
        World.Input.Release(key);
        World.Tick();
    }
}
