using System.Numerics;

namespace Tidemark.Game;

// The voyage: the ship leaves the pier, and then the next island is loaded.
public sealed partial class ShipGate
{
    private const float SailingTime = 1.5f;                     // seconds
    private const float Way = 10;
    private const float SailDrop = 0.8f;                        // seconds after the hero has come aboard
    private const float Start = 1.4f;                           // seconds after the hero has come aboard
    private const float MomentEnd = 4.3f;                       // seconds after the hero has come aboard
    private const float HudFade = 0.3f;                         // seconds
    private const float DropTime = 0.35f;                       // seconds
    private const float FurledSail = 0.12f;
    private const float FullSpeed = 4;                          // metres a second, after GettingUnderWay
    private const float GettingUnderWay = 2.5f;                 // seconds
    private const float FarewellTime = 3;                       // seconds until the camera has drawn back
    private const float FarewellDraw = 1.3f;                    // the camera draws back by this many times its usual distance; farther away, haze would take the colours
    private const float FarewellPlace = 0.6f;                   // where the ship stands in the picture: 0 is the middle, 1 the rim

    [Authored] private SceneObject? _crew;                      // a figure of the hero, which stands on deck while the ship sails
    [Authored] private Transform? _sail;
    [Authored] private ParticleSystem? _wake;

    private bool _isSailing;

    public Vector3 MotionOffset => _moveDirection * Way;

    /// <summary>Begins the voyage to an island.</summary>
    /// <param name="islandId">The name of the island's level.</param>
    public void GoToIsland(string islandId, PlayerCharacter player, Vector3 position, Action? entered)
    {
        if (_isSailing)
            return;
        _isSailing = true;
        var save = GameSaveData.Current;
        save.TutorialCompleteTripCounter++;
        var isFirst = !save.LocationWasReached(islandId) && islandId != GameSaveData.LevelName;
        if (islandId == GameSaveData.LevelName)
            save.DistantIslandUpdateTime();
        _targetLevel = islandId;
        StartRoutine(Voyage(player, position, entered, isFirst));
    }

    private IEnumerator<Wait> Voyage(PlayerCharacter player, Vector3 position, Action? entered, bool isFirst)
    {
        BeginEnterToGate(player, position);
        // The HUD is of no use while the ship sails.
        GameHudManager.Instance?.ShowGameGroup(false, HudFade);
        GameSession.Instance?.SetCanvasGroupsAlpha(0, HudFade);
        _crew?.SetActive(true);
        if (_mesh is not null)
            yield return Wait.For(isFirst ? Depart(_mesh) : Sail(_mesh));
        base.EnterToGate(player, position, entered);
        if (_mesh is not null)
            yield return Wait.For(Sail(_mesh));
    }

    /// <summary>The scene of the first voyage to an island. Any key or click ends it.</summary>
    private IEnumerator<Wait> Depart(Transform ship)
    {
        Moments.Current.Begin(MomentRank.Triumph, MomentEnd);
        DrawBack(ship.Position);
        _sail?.LocalScale = new Vector3(1, FurledSail, 1);
        var way = Vectors.Direction(_moveDirection);
        // The key or click that chose the island does not count.
        yield return Wait.Frame;
        for (var (time, isSet) = (0f, false); time < MomentEnd && !IsAnythingPressed();)
        {
            yield return Wait.Frame;
            time += World.Clock.DeltaTime;
            if (time >= SailDrop && !isSet)
            {
                isSet = true;
                _sail?.ScaleTo(Vector3.One, DropTime).SetEase(Ease.OutBack);
                FeedbacksLibrary.Instance?.InBoat.Play();
            }
            if (time < Start)
                continue;
            _wake?.Play();
            ship.Position += way * (FullSpeed * MathF.Min((time - Start) / GettingUnderWay, 1) * World.Clock.DeltaTime);
        }
        _sail?.LocalScale = Vector3.One;
    }

    /// <summary>Draws the camera back until it shows the ship and much of the island that she leaves.</summary>
    private static void DrawBack(Vector3 ship)
    {
        if (GameplayCamera.Instance is not { Target: { } target, Camera: var lens } camera || Location.Instance is not { } island)
            return;
        var half = target.Distance * (1 + FarewellDraw) * MathF.Tan(float.DegreesToRadians(lens.FieldOfView) / 2) * lens.Aspect;
        var way = (island.Transform.Position - ship) with { Y = 0 };
        camera.Lean(ship + way * MathF.Min(FarewellPlace * half / MathF.Max(way.Length(), 1), 1), share: 1, FarewellDraw, FarewellTime, MomentEnd, 0);
    }

    private bool IsAnythingPressed()
    {
        if (World.Input.WasAnyStruck)
            return true;
        foreach (var change in World.Input.PointerChanges)
        {
            if (change.Phase == PointerPhase.Pressed)
                return true;
        }
        return false;
    }

    private IEnumerator<Wait> Sail(Transform ship)
    {
        Moments.Current.Begin(MomentRank.Triumph, SailingTime);
        _wake?.Play();
        for (var progress = 0f; progress < 1;)
        {
            yield return Wait.Frame;
            var step = World.Clock.DeltaTime / SailingTime;
            progress += step;
            ship.Position += MotionOffset * step;
        }
    }
}
