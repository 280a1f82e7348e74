namespace Tidemark.Game;

/// <summary>Music for as long as its object is there, in place of the level's own.</summary>
public sealed class Tune : Component
{
    [Authored(IsMain = true)] private AudioClip _clip = null!;

    public AudioClip Clip => _clip;

    protected override void OnEnabled() => Location.Instance?.StartLevelMusic();
    protected override void OnDisabled() => Location.Instance?.StartLevelMusic();
}
