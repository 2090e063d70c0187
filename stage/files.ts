/** Where pictures, sounds and texts come from. All of it rejects what is missing or broken. */
export interface Files {
  picture(address: string): Promise<ImageBitmap>;
  bytes(address: string): Promise<ArrayBuffer>;
}

export const pageFiles: Files = {
  async picture(address) {
    const blob = await (await get(address)).blob();
    // An image element keeps its picture in the page's memory, so only SVG goes through one.
    return createImageBitmap(blob.type.includes('svg') ? await drawn(blob) : blob);
  },

  async bytes(address) {
    return (await get(address)).arrayBuffer();
  },
};

async function get(address: string): Promise<Response> {
  const response = await fetch(address);
  if (!response.ok) throw new Error(`${response.status} for ${address}`);
  return response;
}

async function drawn(svg: Blob): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = URL.createObjectURL(svg);
  try {
    await image.decode();
  } finally {
    URL.revokeObjectURL(image.src);
  }
  return image;
}
