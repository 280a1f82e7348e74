namespace Tidemark.Game.Tests;

/// <summary>One condition on a small island, as a mission would start it.</summary>
internal sealed class MissionTrial : IDisposable
{
    private const string Id = "Trial";

    private readonly bool _isKept;
    private readonly bool _isNew;

    /// <param name="condition">The component of the condition, as content writes it.</param>
    /// <param name="isKept">Whether the save keeps the progress.</param>
    /// <param name="isNew">Whether only deeds from now on count.</param>
    /// <param name="scene">What else stands there; the object "Trial" is the link.</param>
    /// <param name="prepare">What the player has done before the mission starts.</param>
    public MissionTrial(string condition, bool isKept = true, bool isNew = true, string scene = "", Action<PlayedIsland>? prepare = null, GameSaveData? save = null)
    {
        (_isKept, _isNew) = (isKept, isNew);
        Island = new PlayedIsland($"{scene}\n/Task: {{ {condition} }}", save);
        Condition = Island.Get<MissionCondition>("Task");
        Condition.Performed += () => Performances++;
        Condition.ShouldUpdateHintArrow += () => ArrowMoves++;
        prepare?.Invoke(Island);
        Start();
    }

    public PlayedIsland Island { get; }
    public GameSaveData Save => Island.Save;
    public MissionCondition Condition { get; }
    public int Value => Condition.CurrentValue;
    public int Performances { get; private set; }
    public int ArrowMoves { get; private set; }

    /// <summary>The progress as the player sees it, such as "3/8" or "8/8 done".</summary>
    public string State => $"{Condition.CurrentValue}/{Condition.TargetValue}{(Condition.WasPerformed ? " done" : "")}";

    /// <summary>The player goes to another level and back.</summary>
    public void Travel()
    {
        Condition.DeInitialize();
        Start();
    }

    public void Dispose() => Island.Dispose();

    private void Start() => Condition.Initialize(Id, IslandMissionsSet.Instance?.GetLink(Id), _isKept, _isNew);
}
