namespace Tidemark.Game;

/// <summary>Lets the steps of a character sound like the ground below him, and the sand fly up.</summary>
public sealed class FootGround : Component
{
    private const float LawnHeight = -0.12f;        // lower lies the beach

    [Authored] private CharacterAudioEmitter _emitter = null!;
    [Authored] private AudioClip _sand = null!;
    [Authored] private AudioClip _lawn = null!;
    [Authored] private AudioClip _stone = null!;
    [Authored] private ParticleSystem? _dust;

    // The clips of walking call it whenever a foot comes down.
    public void Step()
    {
        var isInside = GameSurroundings.Current.IsBattleZone;
        var isOnSand = !isInside && Transform.Position.Y < LawnHeight;
        // Tall grass and water bring sounds of their own.
        if (_emitter.StepSfx == _sand || _emitter.StepSfx == _lawn || _emitter.StepSfx == _stone)
            _emitter.StepSfx = isInside ? _stone : isOnSand ? _sand : _lawn;
        if (isOnSand && _dust is { IsActiveAndEnabled: true })
            _dust.Play();
    }
}
