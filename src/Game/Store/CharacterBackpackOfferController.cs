namespace Tidemark.Game;

/// <summary>Offers the hero another backpack for a while. There is none before offers exist.</summary>
public sealed class CharacterBackpackOfferController : Singleton<CharacterBackpackOfferController>
{
    /// <summary>He wears it for so many seconds.</summary>
    public event Action<BackpackType, float>? Created { add { } remove { } }

    public event Action<BackpackType>? Expired { add { } remove { } }
}
