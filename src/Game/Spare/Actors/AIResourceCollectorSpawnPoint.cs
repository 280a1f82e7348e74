namespace Tidemark.Game;

/// <summary>A place where a worker appears.</summary>
public sealed class AIResourceCollectorSpawnPoint : Component
{
    [Authored(IsMain = true)] private AIResourceCollectorType _aiCharacterType;

    private readonly List<AIResourceCollector> _activeCharacters = [];

    protected override void OnEnabled() => _activeCharacters.Add(AIResourceCollector.Create(_aiCharacterType, Transform.Position, Transform.Rotation));

    protected override void OnDisabled()
    {
        foreach (var worker in _activeCharacters)
        {
            if (worker.IsAlive())
                worker.Destroy();
        }
        _activeCharacters.Clear();
    }
}
