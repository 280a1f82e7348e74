using System.Numerics;

namespace Tidemark.Game;

// What happens when the hero goes through the gate.
public sealed partial class CaveGate
{
    public override void EnterToGate(PlayerCharacter player, Vector3 position, Action? entered)
    {
        if (IsExit && !_bossWasKilled)
            return;
        FeedbacksLibrary.Instance?.InOutCave.Play();
        var cave = SceneName;
        if (Location.Instance is { IntroScene: false })
            Note(cave);
        BeginEnterToGate(player, position);
        AdsService.ShowInterstitial(IsExit ? "ad_interstitial_cave_out" : "ad_interstitial_cave_in", () =>
        {
            base.EnterToGate(player, position, entered);
            if (!IsExit)
                return;
            GameSaveData.Current.ClearCaveGate(cave);
            GameSaveData.Current.ClearDontReviveZoneResources(cave);
        });
    }

    private void Note(string cave)
    {
        var (save, settings) = (GameSaveData.Current, GameSettings.Instance);
        var foes = settings.StoreEnemyStateWithoutDeath ? CaveEnemySet.Instance : null;
        if (!IsExit)
        {
            foes?.StoreHealthCondition();
            return;
        }
        save.CompletedCaveCount++;
        save.EnemyLevelIndex++;
        save.ClearCollectCaveObjects(cave);
        foes?.ClearHealthCondition();
        if (settings.FirstCaves.Contains(cave))
            save.CompleteOneOfFirstCaves(cave);
        if (!_opened)
            return;
        if (GetComponent<CaveGateUnlocker>() is not { WasUnlocked: false })
            save.IslandCaveUpdateTime();
        if (settings.Caves.Contains(cave))
            save.IsDungeonStoreResourceAvailable = true;
    }
}
