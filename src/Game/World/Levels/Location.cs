using System.Numerics;

namespace Tidemark.Game;

/// <summary>The root of a loaded level: what kind of place it is, and how the hero comes to it.</summary>
public sealed partial class Location : Singleton<Location>
{
    private const float ShoreDistance = 2;                  // metres; if there is no ground this near to where the hero last stood, he comes back at the spawn point
    private const float SafeDistance = 10;                  // metres; if the ground burns where the hero last stood, he comes back on safe ground within this distance

    [Authored] private List<NavSurface> _navMeshSurfaces = [];
    [Authored] private PlayerCharacterSpawnPoint? _playerCharacterSpawnPoint;
    [Authored] private bool _battleZone;
    [Authored] private bool _bossZone;
    [Authored] private bool _introScene;
    [Authored] private bool _isIsland;
    [Authored] private bool _home;
    [Authored] private float _playerCameraDistance = 24;
    [Authored] private float _boatCameraDistance = 30;
    [Authored] private Color _backgroundColor = new(0.2274f, 0.247f, 0.3764f);
    [Authored] private bool _hideTutorial;
    [Authored] private AINPC? _princess;                    // if null, she comes to the main island once she is free
    [Authored(Names = typeof(EntityNames))] private string _commonStorageName = "";      // takes what workers bring while the player is away

    private PlayerCharacter? _playerCharacter;

    /// <summary>Whether the things of a level lose their outlines when it is loaded.</summary>
    public static bool RemoveObjectStrokes { get => World.Current.State<Looks>().HasNoStrokes; set => World.Current.State<Looks>().HasNoStrokes = value; }

    public static bool WasPlayerSpawned => Instance is { PlayerCharacter: not null };

    /// <summary>A wait that ends when the hero has arrived in the level.</summary>
    public static Wait WaitForSpawnPlayer => Wait.Until(static () => WasPlayerSpawned);

    /// <summary>Whether this is a dungeon, such as a cave, a castle or the arena of the kraken.</summary>
    public bool BattleZone => _battleZone;
    public bool BossZone => _bossZone;

    /// <summary>Whether this is a part of the prologue.</summary>
    public bool IntroScene => _introScene;
    public bool IsIsland => _isIsland;
    public bool Home => _home;
    public bool HideTutorial => _hideTutorial;
    public float PlayerCameraDistance => _playerCameraDistance;
    public float BoatCameraDistance => _boatCameraDistance;
    public string CommonStorageName => _commonStorageName;
    public string LevelName => SceneObject.Scene?.Name ?? "";
    public bool IsDistantIsland => LevelName.Contains(GameSaveData.DistantIslandMask, StringComparison.Ordinal);
    public List<Zone> Zones => field ??= World.FindAll<Zone>(includeInactive: true);

    /// <summary>The hero, once he has arrived.</summary>
    public PlayerCharacter? PlayerCharacter => _playerCharacter.IsAlive() ? _playerCharacter : _playerCharacter = World.Find<PlayerCharacter>();

    /// <summary>The princess, if she lives in this level.</summary>
    public AINPC? Princess => _princess;

    /// <summary>Where the hero stands when he comes back.</summary>
    public Vector3 StoredPlayerCurrentPosition
    {
        get
        {
            var start = _playerCharacterSpawnPoint?.Transform.Position ?? Vector3.Zero;
            var stored = GameSaveData.Current.GetCurrentPosition(start, _playerCharacterSpawnPoint is { FixedPosition: true });
            // The level may have changed since the player left it. In the sea, or on an islet without his boat, the hero would be stuck.
            if (!World.Navigation.TrySample(stored, ShoreDistance, ~NavMeshLayerMask.Water, out _) || !World.Navigation.CanReach(start, stored, ShoreDistance, ~NavMeshLayerMask.Water))
                return start;
            // The player may have quit while the hero ran through embers. If the hero came back in them, he would be hurt before the player sees him.
            return World.Navigation.TryReach(start, stored, SafeDistance, ~NavMeshLayerMask.Water, out var safe, isCareful: true) ? safe : stored;
        }
        set => GameSaveData.Current.SetCurrentPosition(value);
    }

    /// <summary>Whether a fountain has healed the hero on this visit to the level.</summary>
    public bool HealingFountainUsed { get; set; }

    public Vector3 RealPlayerCurrentPosition => PlayerCharacter?.Transform.Position ?? StoredPlayerCurrentPosition;

    public Transform? TryGetArrivalPoint() => _playerCharacterSpawnPoint?.ArrivalPoint;

    /// <summary>Works out anew where characters can walk.</summary>
    public void RebuildNavMesh()
    {
        foreach (var surface in _navMeshSurfaces)
            surface.Build();
    }

    /// <summary>Takes the outlines off everything in the level, also off what is hidden now.</summary>
    public void DoRemoveObjectStrokes()
    {
        foreach (var thing in SceneObject.Scene!.Roots)
            Helpers.RemoveRendererStrokes(thing.GetComponentsInChildren<Renderer>(includeInactive: true));
    }

    private sealed class Looks
    {
        public bool HasNoStrokes { get; set; }
    }
}
