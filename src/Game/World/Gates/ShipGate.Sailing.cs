using System.Numerics;

namespace Tidemark.Game;

// The voyage: she leaves the pier while the next island is made ready.
public sealed partial class ShipGate
{
    private const float SailingTime = 1.5f;                     // seconds
    private const float Way = 10;

    private bool _isSailing;

    public Vector3 MotionOffset => _moveDirection * Way;

    /// <inheritdoc cref="EnterToGate"/>
    /// <param name="islandId">The level of the island.</param>
    public void GoToIsland(string islandId, PlayerCharacter player, Vector3 position, Action? entered)
    {
        if (_isSailing)
            return;
        _isSailing = true;
        var save = GameSaveData.Current;
        save.TutorialCompleteTripCounter++;
        // The chart is paid: who closes the game on the way does not pay it again.
        save.SetIslandWasVisitedValue(islandId, true);
        if (islandId == GameSaveData.LevelName)
            save.DistantIslandUpdateTime();
        _targetLevel = islandId;
        StartRoutine(Voyage(player, position, entered));
    }

    private IEnumerator<Wait> Voyage(PlayerCharacter player, Vector3 position, Action? entered)
    {
        BeginEnterToGate(player, position);
        if (_mesh is not null)
            yield return Wait.For(Sail(_mesh));
        base.EnterToGate(player, position, entered);
        if (_mesh is not null)
            yield return Wait.For(Sail(_mesh));
    }

    private IEnumerator<Wait> Sail(Transform ship)
    {
        for (var progress = 0f; progress < 1;)
        {
            yield return Wait.Frame;
            var step = World.Clock.DeltaTime / SailingTime;
            progress += step;
            ship.Position += MotionOffset * step;
        }
    }
}
