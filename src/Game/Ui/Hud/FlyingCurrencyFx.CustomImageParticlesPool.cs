namespace Tidemark.Game;

public static partial class FlyingCurrencyFx
{
    /// <summary>Pieces that are copies of a prefab.</summary>
    public sealed class CustomImageParticlesPool(string resourcesPath) : IParticlesPool
    {
        private Image? _template;

        public Image? Get(Transform parent)
        {
            _template ??= Resources.Find<Image>(resourcesPath);
            if (_template is not null)
                return World.Current.Instantiate(_template, parent);
            Log.Error($"Failed to laod resource at path '{resourcesPath}'");
            return null;
        }

        public void Return(Image image) => World.Current.Destroy(image.SceneObject);
    }
}
