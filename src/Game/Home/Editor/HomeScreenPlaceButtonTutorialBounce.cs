using System.Numerics;

namespace Tidemark.Game;

/// <summary>Makes the button that sets furniture down pulse while the player holds the first piece that a mission asks him to place.</summary>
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
