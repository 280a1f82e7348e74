namespace Tidemark.Game;

/// <summary>Hands out the pictures of products that are being paid.</summary>
public sealed class ProductUnlockProgressFactory : Factory<ProductUnlockProgressFactory, ProductUnlockProgress>;
