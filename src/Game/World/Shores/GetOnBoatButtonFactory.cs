namespace Tidemark.Game;

/// <summary>Hands out the buttons over boats.</summary>
public sealed class GetOnBoatButtonFactory : Factory<GetOnBoatButtonFactory, GetOnBoatButton>;
