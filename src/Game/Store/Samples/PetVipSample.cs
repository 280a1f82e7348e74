namespace Tidemark.Game;

internal sealed class PetVipSample : IScreenSample
{
    public void Open() => PetVipScreen.Show(new PetVipScreen.Input(CharacterPetType.Unicorn, HasPet: true, FreePet: true));
}
