using System.Numerics;

namespace Tidemark.Game;

public static partial class FlyingCurrencyFx
{
    /// <summary>Pieces with the icon of the money's counter.</summary>
    public sealed class CurrencyDefinitionParticlesPool(Currency currency) : IParticlesPool
    {
        private const float ParticleSize = 72;

        public Image Get(Transform parent)
        {
            var image = World.Current.CreateObject("CurrencyParticle", parent).AddComponent<Image>(image =>
                (image.Sprite, image.IsTarget) = (HudManager.Instance.GetCurrencyDefinition((int)currency).Icon, false));
            image.Box.Size = new Vector2(ParticleSize);
            return image;
        }

        public void Return(Image image) => World.Current.Destroy(image.SceneObject);
    }
}
