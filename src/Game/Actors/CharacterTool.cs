namespace Tidemark.Game;

/// <summary>A tool in the hand of a character.</summary>
public sealed class CharacterTool : Component
{
    [Authored(IsMain = true)] private CharacterAction _characterAction;
    [Authored] private float _characterActionTime;              // seconds to the blow

    private float _multiplier = 1;

    public CharacterAction CharacterAction => _characterAction;
    public float CharacterActionTime => _characterActionTime * _multiplier;

    public void SetActionTimeMultiplier(float multiplier) => _multiplier = multiplier;
}
