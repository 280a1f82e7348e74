using System.Globalization;
using Tidemark.Desktop.Play;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>Lets the player of the tests go through caves to their end, as strong as he is when the road leads there, and takes pictures on the way.</summary>
internal static class CaveRun
{
    /// <summary>The caves, with the levels of attack and health that a player has when he comes there, and the level of the foes.</summary>
    private static readonly (string Name, int Attack, int Health, int Foes)[] Caves =
    [
        ("Cave_01_Roots", 2, 1, 0), ("Cave_02_Bones", 3, 2, 1), ("Cave_03_Slimes", 6, 4, 2), ("Cave_04_Spiders", 8, 6, 3), ("Cave_05_Crystal", 9, 7, 4), ("Cave_11_Fire", 17, 13, 6), ("Cave_12_Throne", 15, 11, 7),
        ("Cave_DI_Winter", 11, 9, 5), ("Cave_DI_Cactus", 14, 11, 6), ("Cave_DI_Dead", 12, 9, 7), ("Cave_DI_Bamboo", 12, 9, 8), ("Cave_DI_Sakura", 12, 9, 9), ("Cave_DI_Grain", 12, 9, 10),
    ];

    /// <summary>The hero's gear when a third, two thirds and the whole of the way lie behind him.</summary>
    private static readonly string[][] Gear = [[], ["iron_sword", "leather_helmet", "leather_armor", "wooden_shield"], ["steel_sword", "iron_helmet", "iron_armor", "steel_shield_01"]];

    private const int ExperienceInCave = 200;

    /// <param name="names">Seconds between two pictures, and parts of the names of the caves to play; all caves without any.</param>
    public static int Run(string folder, string[] names)
    {
        var pause = 3f;
        if (names is [var first, ..] && float.TryParse(first, CultureInfo.InvariantCulture, out var seconds))
            (pause, names) = (seconds, names[1..]);
        using var stage = new Stage((1280, 720), isHidden: true);
        using var camera = new PictureTaker(stage, stage.Window.Size);
        foreach (var cave in Caves.Where(cave => names.Length == 0 || names.Any(cave.Name.Contains)))
            Play(cave, stage, camera, folder, Math.Max((int)(pause / Clock.Step), 1));
        return 0;
    }

    private static void Play((string Name, int Attack, int Health, int Foes) cave, Stage stage, PictureTaker camera, string folder, int pause)
    {
        using var level = new PlayedLevel(platform: stage.Platform, prepare: static world => world.Preferences.Set(GameStart.LanguageKey, "en"));
        level.SkipTo("CompleteCave_1");
        var save = level.Save;
        foreach (var first in GameSettings.Instance.FirstCaves)
            save.CompleteOneOfFirstCaves(first);
        save.SetCaveGate(level.World.Find<CaveGate>()!.Id, cave.Name);
        while (save.GetLevel(UpgradeType.PlayerAttackPower) < cave.Attack)
            save.AddLevel(UpgradeType.PlayerAttackPower);
        while (save.GetLevel(UpgradeType.PlayerHealth) < cave.Health)
            save.AddLevel(UpgradeType.PlayerHealth);
        foreach (var piece in Gear[Math.Min(cave.Foes / 3, Gear.Length - 1)])
            save.EnsureItemEquipped(piece, ItemRarity.Common);
        save.AddPlayerXP(cave.Foes * ExperienceInCave);
        save.EnemyLevelIndex = cave.Foes;
        level.Restart();

        var (ticks, diary) = (0, new Diary());
        CharacterHealth? victim = null;
        var (health, wounds) = (0f, new SortedDictionary<string, float>());
        var player = new Player(level, world =>
        {
            diary.Begin();
            world.Tick();
            diary.End(world.Clock.UnscaledTime);
            if (Location.Instance?.PlayerCharacter is { } present && present.Health != victim)
            {
                victim = present.Health;
                health = victim.Value;
                victim.Attacked += attacker =>
                {
                    var name = attacker?.AttackerId ?? "an accident";
                    wounds[name] = wounds.GetValueOrDefault(name) + Math.Max(health - victim.Value, 0);
                    if (victim.Value <= 0)
                        Console.WriteLine($"  falls to {name}");
                };
                victim.HealthChanged += now => health = Math.Max(health, now.Value);
            }
            health = victim?.Value ?? 0;
            if (CaveEnemySet.Instance is not null && ++ticks % pause == 0)
                camera.Take(world, Path.Combine(folder, FormattableString.Invariant($"{cave.Name}-{ticks * Clock.Step:000.0}.png")));
        });
        player.Begin();
        player.Rest(4);
        FilmRun.KeepSave(level.World, Path.Combine(folder, "saves", cave.Name));
        var hero = Location.Instance!.PlayerCharacter!;
        Console.WriteLine($"{cave.Name}: {hero.Health.InitialValue} health");
        try
        {
            player.ClearCave();
            player.Rest(6);
            camera.Take(level.World, Path.Combine(folder, $"{cave.Name}-out.png"));
            Console.WriteLine($"{cave.Name}: {ticks * Clock.Step:0} s inside; ticks of {diary.Average:0.00} ms, {diary.CountAbove(8)} above 8; lost {string.Join(", ", wounds.Select(wound => $"{wound.Value:0} to {wound.Key}"))}");
        }
        catch (StuckException stuck)
        {
            Console.WriteLine($"{cave.Name}: {stuck.Message}");
            camera.Take(level.World, Path.Combine(folder, $"{cave.Name}-stuck.png"));
        }
    }
}
