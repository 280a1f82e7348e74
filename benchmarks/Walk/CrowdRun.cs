using System.Globalization;
using System.Numerics;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>Plays the missions of a road and tells how often two things on the HUD or over the island cover each other, and which.</summary>
internal sealed class CrowdRun
{
    private const int TicksBetweenLooks = 15;
    private const float Sliver = 0.2f;                      // share of the smaller thing that may be covered
    private const float Seen = 0.5f;                        // least opacity of a thing that counts as seen, or least size of an arrow
    private const int WorstPairs = 12;

    /// <summary>The components that count as one thing, together with all graphics below them.</summary>
    private static readonly HashSet<Type> Things =
    [
        typeof(HudPatch), typeof(HintCompass), typeof(LivelyCard), typeof(ResourceReviveTimer), typeof(CollectResourceCounter), typeof(Message), typeof(MessageInfo),
        typeof(Announcer), typeof(HoveringButton), typeof(HoveringPopup),
    ];

    private readonly Dictionary<string, int> _pairs = [];
    private int _looks;
    private int _crowded;

    public static int Run(string[] words)
    {
        if (words is not [var saves, .. var rest] || rest.Length > 1)
        {
            Console.Error.WriteLine("Write it as: crowd SAVES [STEP FROM ONE SAVE TO THE NEXT]");
            return 1;
        }
        var (run, step) = (new CrowdRun(), rest is [var number] ? int.Parse(number, CultureInfo.InvariantCulture) : 1);
        SavedPlaces.Play(Directory.GetDirectories(saves).Order().Where((_, place) => place % step == 0), Environment.ProcessorCount / 2, run.Play);
        Console.WriteLine(FormattableString.Invariant($"In {100f * run._crowded / run._looks:0.00} % of {run._looks} looks something is covered:"));
        foreach (var (pair, count) in run._pairs.OrderByDescending(static pair => pair.Value).Take(WorstPairs))
            Console.WriteLine(FormattableString.Invariant($"{100f * count / run._looks,6:0.00} % {pair}"));
        return 0;
    }

    private void Play(string save)
    {
        var start = (string?)save;
        using var level = new PlayedLevel(now: FilmRun.FindTime(save), hasPrologue: true, prepare: world => FilmRun.Prepare(world, ref start, "en"),
            platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        var player = new Player(level, world =>
        {
            world.Tick();
            if (world.Clock.Frame % TicksBetweenLooks == 0 && Diary.IsSeen && UIScreenLayout.Screens.Count == 0)
                Look(world);
        });
        player.Begin();
        if (player.Travel())
            player.PlayMission();
    }

    private void Look(World world)
    {
        var places = new Dictionary<Component, Rect>();
        foreach (var graphic in world.FindAll<Graphic>())
        {
            if (graphic is HitArea || FindThing(graphic, out var opacity) is not { } thing || opacity < Seen)
                continue;
            var place = UiFocus.PlaceOf(graphic);
            places[thing] = places.TryGetValue(thing, out var known) ? new Rect(Vector2.Min(known.Min, place.Min), Vector2.Max(known.Max, place.Max)) : place;
        }
        foreach (var arrow in world.FindAll<HintArrow>().Where(static arrow => arrow.Transform.LocalScale.X > Seen))
            places[arrow] = Project(world.Find<IGameplayCamera>()!.Camera, arrow.GetComponentInChildren<Model>()!.Bounds);
        // Parts of the HUD are not compared with each other: its layout keeps them apart.
        var covered = places.SelectMany((one, count) => places.Skip(count + 1).Where(other => !(one.Key is HudPatch && other.Key is HudPatch) && Covers(one.Value, other.Value))
            .Select(other => string.Join(" and ", new[] { one.Key.SceneObject.Name, other.Key.SceneObject.Name }.Order()))).ToHashSet();
        lock (_pairs)
        {
            _looks++;
            _crowded += covered.Count > 0 ? 1 : 0;
            foreach (var pair in covered)
                _pairs[pair] = _pairs.GetValueOrDefault(pair) + 1;
        }
    }

    /// <summary>The thing to which a graphic belongs, and how much of the graphic is seen through all groups above it.</summary>
    private static Component? FindThing(Graphic graphic, out float opacity)
    {
        (Component? thing, var parts, opacity) = (null, new List<Component>(), graphic.Color.A);
        for (var level = graphic.Transform; level is not null; level = level.Parent)
        {
            parts.Clear();
            level.SceneObject.GetComponents(parts);
            thing ??= parts.Find(static part => Things.Contains(part.GetType()));
            opacity *= parts.OfType<Group>().FirstOrDefault()?.Alpha ?? 1;
        }
        return thing;
    }

    private static bool Covers(Rect one, Rect other) =>
        one.Intersect(other).Size is { X: > 0, Y: > 0 } shared && shared.X * shared.Y > Sliver * Math.Min(one.Size.X * one.Size.Y, other.Size.X * other.Size.Y);

    private static Rect Project(Camera camera, Bounds bounds)
    {
        var (min, max) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        for (var corner = 0; corner < 8; corner++)
        {
            var share = new Vector3(corner & 1, corner >> 1 & 1, corner >> 2);
            var seen = camera.WorldToScreen(bounds.Min + share * bounds.Size);
            (min, max) = (Vector2.Min(min, new Vector2(seen.X, seen.Y)), Vector2.Max(max, new Vector2(seen.X, seen.Y)));
        }
        return new Rect(min, max);
    }
}
