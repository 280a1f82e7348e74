namespace Tidemark.Game;

/// <summary>Replaces the level's music for as long as this object is there.</summary>
public sealed class Tune : Component
{
    [Authored(IsMain = true)] private AudioClip _clip = null!;

    public AudioClip Clip => _clip;

    protected override void OnEnabled() => Location.Instance?.StartLevelMusic();
    protected override void OnDisabled() => Location.Instance?.StartLevelMusic();
}
