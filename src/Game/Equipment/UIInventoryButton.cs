namespace Tidemark.Game;

/// <summary>The button that opens the backpack.</summary>
public sealed class UIInventoryButton : Singleton<UIInventoryButton>
{
    private const int Shakes = 2;

    /// <summary>Something did not fit.</summary>
    public void HaveNoPlace()
    {
        World.Tweens.Kill(Transform);
        Transform.LocalScale = System.Numerics.Vector3.One;
        Transform.LightBounce(Shakes, 1.15f, 0.9f, 0, 0.08f);
    }
}
