namespace Tidemark.Game;

internal sealed class PetSample : IScreenSample
{
    public void Open() => PetScreen.Show(new PetScreen.Input(CharacterPetType.Pig, Time: 3, FreePet: true));
}
