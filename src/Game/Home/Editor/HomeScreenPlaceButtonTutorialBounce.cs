using System.Numerics;

namespace Tidemark.Game;

/// <summary>The button for setting furniture down pulses while the player holds the first piece that a mission wants.</summary>
public sealed class HomeScreenPlaceButtonTutorialBounce : Component
{
    protected override void OnEnabled()
    {
        var first = GameSettings.Instance.FirstTutorialHomeProductPurchaseId;
        if (UIScreenLayout.FindScreen<HomeScreen>()?.Selected?.Type == first && !GameSaveData.Current.WasHomeProductPlaced(first))
            StartRoutine(Pulse());
    }

    private IEnumerator<Wait> Pulse()
    {
        while (true)
        {
            Transform.LocalScale = new Vector3(1 + ((float)Math.Sin(8 * World.Clock.LevelTime) + 1) * 0.125f);
            yield return Wait.Frame;
        }
    }
}
