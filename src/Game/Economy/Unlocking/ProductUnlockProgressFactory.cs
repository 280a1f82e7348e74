namespace Tidemark.Game;

/// <summary>Hands out the pictures that show how much of a site is paid.</summary>
public sealed class ProductUnlockProgressFactory : Factory<ProductUnlockProgressFactory, ProductUnlockProgress>;
