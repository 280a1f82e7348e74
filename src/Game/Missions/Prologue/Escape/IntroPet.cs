namespace Tidemark.Game;

/// <summary>An animal that stands in the way. The hero mounts it as soon as he comes near.</summary>
public sealed class IntroPet : BehaviourTrigger<CharacterPetController>
{
    [Authored(IsMain = true)] private SceneObject _characterPet = null!;
    [Authored] private CharacterPetType _type = CharacterPetType.Pig;

    protected override void OnBeginInteraction(CharacterPetController target)
    {
        if (!_characterPet.IsActive)
            return;
        target.PetType = CharacterPetSpawnPointId.Create(_type, 0);
        CustomVfx.Create(CustomVfxType.FxFirePoof, _characterPet.Transform.Position);
        _characterPet.SetActive(false);
        SceneObject.SetActive(false);
    }
}
