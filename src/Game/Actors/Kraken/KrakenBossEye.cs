namespace Tidemark.Game;

/// <summary>One of the kraken's eyes.</summary>
public sealed class KrakenBossEye : Component
{
    [Authored] private SceneObject _full = null!;
    [Authored] private SceneObject _broken = null!;

    public void SetActive(bool value)
    {
        if (!value && !_broken.IsActive)
        {
            CustomVfx.Create(CustomVfxType.FxKrakenEye, Transform.Position);
            FeedbacksLibrary.Instance?.OctopusTentacleHit.Play();
        }
        _full.SetActive(value);
        _broken.SetActive(!value);
    }
}
