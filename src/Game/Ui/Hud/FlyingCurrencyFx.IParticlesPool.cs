namespace Tidemark.Game;

public static partial class FlyingCurrencyFx
{
    /// <summary>Gives the pieces that fly, and takes them back when they have landed.</summary>
    public interface IParticlesPool
    {
        /// <summary>A piece that flies; null ends the effect.</summary>
        Image? Get(Transform parent);

        void Return(Image image);
    }
}
