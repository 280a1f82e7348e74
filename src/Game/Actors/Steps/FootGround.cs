namespace Tidemark.Game;

/// <summary>Lets the steps of a character sound like the ground below him.</summary>
public sealed class FootGround : Component
{
    private const float LawnHeight = -0.12f;        // metres: ground below this height is beach
    private const float PlankHeight = 0.3f;         // metres; a character who stands higher than this above the ground is on planks

    [Authored] private CharacterAudioEmitter _emitter = null!;
    [Authored] private AudioClip _sand = null!;
    [Authored] private AudioClip _lawn = null!;
    [Authored] private AudioClip _planks = null!;
    [Authored] private AudioClip _stone = null!;
    [Authored] private ParticleSystem? _dust;

    // The walking animations call this whenever a foot comes down.
    public void Step()
    {
        var ground = FindGround();
        // Changes only the usual sounds: tall grass brings a sound of its own.
        if (_emitter.StepSfx == _sand || _emitter.StepSfx == _lawn || _emitter.StepSfx == _planks || _emitter.StepSfx == _stone)
            _emitter.StepSfx = ground;
        if (ground == _sand && _dust is { IsActiveAndEnabled: true })
            _dust.Play();
    }

    private AudioClip FindGround()
    {
        if (GameSurroundings.Current.IsBattleZone)
            return _stone;
        var place = Transform.Position;
        if (World.Find<ISolidGround>()?.SurfaceAt(place.X, place.Z) < place.Y - PlankHeight)
            return _planks;
        return place.Y < LawnHeight ? _sand : _lawn;
    }
}
