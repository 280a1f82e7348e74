namespace Tidemark.Game;

/// <summary>Puts a cave together from pieces as it loads. The cave stays the same until the level of the foes rises, because the save keeps the health of each foe.</summary>
public sealed class CaveGenerator : Component
{
    private const int IndexShift = 16;

    private static readonly CaveChunkType[] ChunkTypes = [CaveChunkType.CorridorSmall, CaveChunkType.CorridorBig, CaveChunkType.HallSmall, CaveChunkType.HallBig];

    [Authored] private int _caveIndex;
    [Authored] private int _count;                          // pieces between the lobby and the boss's arena
    [Authored] private List<CaveChunk> _chanks = [];
    [Authored] private int _index;                          // the number of the next piece

    private ChankCollection _chankCollection = null!;

    /// <summary>Whether the cave is finished, even if a piece is missing.</summary>
    public bool IsBuilt { get; private set; }

    protected override void OnCreated()
    {
        _chankCollection = new ChankCollection(_chanks);
        StartRoutine(Build());
    }

    private IEnumerator<Wait> Build()
    {
        try
        {
            var seed = GameSaveData.Current.EnemyLevelIndex | _caveIndex << IndexShift;
            var random = new Random(seed);
            var uses = new int[ChunkTypes.Length];
            var end = Add(CaveChunkType.Lobby, Transform);
            yield return Wait.Frame;
            for (var i = 0; i < _count; i++)
            {
                var kind = random.Next(ChunkTypes.Length);
                end = Add(ChunkTypes[kind], end, isMirrored: uses[kind]++ % 2 == 1);
                yield return Wait.Frame;
            }
            Add(CaveChunkType.BossArena, end);

            Transform Add(CaveChunkType type, Transform root, bool isMirrored = false) =>
                CaveChunk.Create(random, seed + _index++, _chankCollection.GetChanks(type), root, Transform, isMirrored).Exit;
        }
        finally
        {
            // Even if a piece is missing, the player must get in, and out again.
            IsBuilt = true;
        }
    }

    /// <summary>The pieces by their kinds.</summary>
    public sealed class ChankCollection(IEnumerable<CaveChunk> chanks)
    {
        private readonly ILookup<CaveChunkType, CaveChunk> _chanksByType = chanks.ToLookup(static chank => chank.Type);

        public IReadOnlyList<CaveChunk> GetChanks(CaveChunkType type) =>
            _chanksByType[type].ToList() is { Count: > 0 } found ? found : throw new InvalidOperationException($"The cave has no piece of the kind {type}.");
    }
}
